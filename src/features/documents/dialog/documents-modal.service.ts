import { DestroyRef, Injectable, Injector, inject } from '@angular/core';
import { from, of, switchMap } from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { DialogService } from '@core/platform/dialog.service';

/** Shows a document of the club over the page that names it. */
@Injectable()
export class DocumentsModalService {
  private readonly dialogs = inject(DialogService);
  private readonly injector = inject(Injector);
  private readonly destroyRef = inject(DestroyRef);

  openDocumentDialog(documentId: number, title: string, presentingElement?: HTMLElement): void {
    from(import('./document-dialog.component'))
      .pipe(
        switchMap(({ DocumentDialogComponent }) =>
          this.dialogs.openDialog({
            title$: of(title),
            componentData: { standaloneComponent: DocumentDialogComponent, parentInjector: this.injector },
            componentParams: { documentId },
            presentingElement,
            useCustomLayout: true,
            width: '730px',
          }),
        ),
        takeUntilDestroyed({ destroyRef: this.destroyRef }),
      )
      .subscribe();
  }
}
