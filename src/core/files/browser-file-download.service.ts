import { DOCUMENT, isPlatformBrowser } from '@angular/common';
import { Injectable, PLATFORM_ID, inject } from '@angular/core';
import { type Observable, defer, of } from 'rxjs';
import { isScript } from '@core/lib/can-run-as-script';
import type { FileDownloadOptions, FileDownloadService } from '@core/platform/file-download.service';
import { DOWNLOAD_LINK_KEY, LINK_DATASET_TYPE_KEY } from './download-link-key';

/** Downloads the way a browser does: through a link that is clicked. */
@Injectable({ providedIn: 'root' })
export class BrowserFileDownloadService implements FileDownloadService {
  private readonly document = inject(DOCUMENT);
  private readonly isBrowser = isPlatformBrowser(inject(PLATFORM_ID));

  downloadFromLink(url: string, { fileName }: FileDownloadOptions = {}): Observable<void> {
    return defer(() => {
      if (isScript(url)) throw new Error('A script is no file.');
      if (this.isBrowser) this.clickLink(url, fileName || 'download');
      return of(undefined);
    });
  }

  private clickLink(url: string, fileName: string): void {
    const link = this.document.createElement('a');
    link.href = url;
    link.download = fileName;
    link.tabIndex = -1;
    link.dataset[LINK_DATASET_TYPE_KEY] = DOWNLOAD_LINK_KEY;
    this.document.body.append(link);
    link.focus();
    link.click();
    link.remove();
  }
}
