import { HttpClient } from '@angular/common/http';
import { DestroyRef, ErrorHandler, Injectable, Injector, inject } from '@angular/core';
import { Router } from '@angular/router';
import { TranslocoService } from '@jsverse/transloco';
import { type Observable, combineLatest, from, map, of, switchMap, take, tap } from 'rxjs';
import { reportFailure } from '@core/errors/report-failure';
import { tellsFailures } from '@core/errors/tells-failures';
import { PreviewApiService } from '@core/files/api/preview-api.service';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { whileOnSamePage } from '@core/pages/while-on-same-page';
import { DialogService } from '@core/platform/dialog.service';
import { ViewportService } from '@core/platform/viewport.service';
import { LoadingService } from '@kit/loading/loading.service';
import { embeddableType, isImageType } from './embeddable-type';

export interface FilePreview {
  fileId: number;
  /** Under the club's server address. */
  previewLink: string;
  mimeType: string | null | undefined;
  isMobile: boolean;
}

/** Shows a file without downloading it. */
@Injectable()
export class FilesPreviewService {
  private readonly previews = inject(PreviewApiService);
  private readonly http = inject(HttpClient);
  private readonly viewport = inject(ViewportService);
  private readonly dialogs = inject(DialogService);
  private readonly loading = inject(LoadingService);
  private readonly translations = inject(TranslocoService);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly tellFailure = tellsFailures();
  private readonly router = inject(Router);
  private readonly injector = inject(Injector);
  private readonly destroyRef = inject(DestroyRef);

  /** The caller's type wins over the gateway's. */
  openFilePreview(fileId: number, mimeType?: string): void {
    combineLatest([this.loading.withLoading(this.previews.getPreviewLink(fileId)), this.viewport.isMobile$])
      .pipe(
        take(1),
        whileOnSamePage(this.router),
        switchMap(([{ previewLink, mimeType: knownType }, isMobile]) =>
          this.openPreviewModal({ fileId, previewLink, mimeType: mimeType ?? knownType, isMobile }),
        ),
        takeUntilDestroyed({ destroyRef: this.destroyRef }),
      )
      .subscribe({ error: this.tellFailure });
  }

  /** Speaks once the dialog stands. */
  openPreviewModal({ fileId, previewLink, mimeType, isMobile }: FilePreview): Observable<void> {
    const useImagePreview = isImageType(mimeType);
    return combineLatest([
      this.fetchObject(previewLink, useImagePreview ? mimeType : embeddableType(mimeType)),
      from(import('./file-preview-dialog-content.component')),
    ]).pipe(
      whileOnSamePage(this.router),
      switchMap(([objectUrl, { FilePreviewDialogContentComponent }]) =>
        this.dialogs
          .openDialog({
            title$: this.translations.selectTranslate<string>('modules.files/labels.file_preview.val'),
            componentData: {
              standaloneComponent: FilePreviewDialogContentComponent,
              parentInjector: this.injector,
            },
            componentParams: { useImagePreview, objectUrl, fileId },
            subject: `file ${fileId}`,
            useCustomLayout: true,
            width: isMobile ? '100vw' : '60vw',
          })
          .pipe(tap(({ afterClose$ }) => afterClose$.subscribe(() => objectUrl && URL.revokeObjectURL(objectUrl)))),
      ),
      take(1),
      map(() => undefined),
    );
  }

  /** An address of the app's own, under the type that was found to be harmless. Null when there is nothing to show. */
  private fetchObject(previewLink: string, type: string | null | undefined): Observable<string | null> {
    if (!type) return of(null);
    return this.http.get(previewLink, { responseType: 'blob' }).pipe(
      map((content) => URL.createObjectURL(new Blob([content], { type }))),
      reportFailure(this.errorHandler, of(null)),
    );
  }
}
