import { DOCUMENT, ErrorHandler, Injectable, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { Observable, catchError, defer, map, of } from 'rxjs';
import { DebugError } from '@core/errors/debug-error';
import { isIos } from '@core/lib/is-ios';
import type { FileDownloadOptions, FileDownloadService } from '@core/platform/file-download.service';
import { ToastService } from '@core/platform/toast.service';
import { NativeFileDownloader } from './native-file-downloader';
import type { FilePreviewRequest, NativeFilePreview } from './native-file-preview';

const UNSUPPORTED_FORMAT = 'modules.files/hints.unsupported_file_format.desc';

/** Shows a file on iOS and downloads it elsewhere. */
@Injectable({ providedIn: 'root' })
export class NativeFileDownloadService implements FileDownloadService {
  private readonly errorHandler = inject(ErrorHandler);
  private readonly toasts = inject(ToastService);
  private readonly translations = inject(TranslocoService);
  private readonly window = inject(DOCUMENT).defaultView;
  private readonly isIos = isIos();

  downloadFromLink(url: string, { fileName: typedName, mimeType }: FileDownloadOptions = {}): Observable<void> {
    const fileName = toFileName(typedName);
    const preview = this.isIos ? this.window?.NativeFilePreview : undefined;
    if (preview) {
      return showFile(preview, { url, name: fileName, mimeType }).pipe(
        catchError((error: unknown) => this.tellFailure(error, UNSUPPORTED_FORMAT)),
      );
    }
    return defer(() => NativeFileDownloader.scheduleFileDownload({ url, fileName })).pipe(
      map(() => undefined),
      catchError((error: unknown) => this.tellFailure(error)),
    );
  }

  private tellFailure(error: unknown, messageKey?: string): Observable<void> {
    this.errorHandler.handleError(new DebugError('Downloading file failed.', { original_error: error }));
    const title = this.translations.translate('shared/labels.fail.val');
    this.toasts.error(title, messageKey && this.translations.translate(messageKey));
    return of(undefined);
  }
}

/** Somebody has typed the name: what looks like a path must not lead out of the folder for downloads. */
function toFileName(name = ''): string {
  const [lastPart] = /[^/\\]*$/.exec(name) ?? [];
  return lastPart?.replace(/^\.+$/, '') || 'file';
}

function showFile(preview: NativeFilePreview, request: FilePreviewRequest): Observable<void> {
  return new Observable((subscriber) => {
    const onStatus = (status: string) => {
      if (status === 'CLOSING') return;
      if (status !== 'SUCCESS') return subscriber.error(new Error('Failed to open filed preview with unknown reason.'));
      subscriber.next();
      subscriber.complete();
    };
    preview.open(request, onStatus, (reason) => subscriber.error(reason));
  });
}
