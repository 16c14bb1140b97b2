import { Injectable, inject } from '@angular/core';
import { type Observable, map, switchMap, take } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import { ignoreInterceptorsHeaders } from '@core/api/request-options';
import { FileDownloadService } from '@core/platform/file-download.service';
import { type DownloadAnswer, type DownloadLink, readDownloadLink } from './download-link';

@Injectable()
export class DownloadsApiService extends BaseApiService {
  readonly endpoint = 'downloads';

  private readonly fileDownload = inject(FileDownloadService);

  getDownloadLink(fileId: number, ignoreInterceptors?: readonly string[]): Observable<DownloadLink> {
    const headers = ignoreInterceptorsHeaders(ignoreInterceptors);
    return this.buildUrl().pipe(
      take(1),
      switchMap((url) => this.httpClient.post<DownloadAnswer>(url, { id: fileId }, { headers })),
      map(readDownloadLink),
    );
  }

  /** Speaks once the device has taken the download over. */
  downloadFile(fileId: number): Observable<void> {
    return this.getDownloadLink(fileId).pipe(
      switchMap(({ downloadLink, fileName, mimeType }) =>
        this.fileDownload.downloadFromLink(downloadLink, { fileName, mimeType }),
      ),
    );
  }
}
