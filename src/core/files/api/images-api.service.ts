import type { HttpEvent } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { type Observable, filter, map, switchMap, take, throwError } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import { ignoreInterceptorsHeaders } from '@core/api/request-options';
import { QUIET_REQUEST_HEADERS } from '@core/http/quiet-request';
import { FileDownloadService } from '@core/platform/file-download.service';
import type { ImageFitMode } from '../image-fit-mode';
import { ImageRecord } from '../records/image-record';
import { stripFileExtension } from '../strip-file-extension';
import { type UploadEvent, isUploadSuccessEvent, toUploadEvent } from '../upload-event';
import { type DownloadAnswer, type DownloadLink, readDownloadLink } from './download-link';

/** In pixels. A width alone limits the longer side. */
export interface ImageSize {
  width: number;
  height?: number;
}

/** Pictures, which come whole in one answer. */
@Injectable()
export class ImagesApiService extends BaseApiService {
  readonly endpoint: string = 'images';

  private readonly fileDownload = inject(FileDownloadService);

  /** A missing picture is the caller's affair: no error page, no toast. */
  getImage(imageId: number | null | undefined, fitMode?: ImageFitMode, size?: ImageSize): Observable<ImageRecord> {
    if (!imageId) return throwError(() => new Error('no id specified'));
    const headers = ignoreInterceptorsHeaders(QUIET_REQUEST_HEADERS);
    return this.buildUrl(imageId).pipe(
      switchMap((url) => this.get(url, { headers, params: this.parseOptions(fitMode, size) })),
      map((answer) => new ImageRecord(answer)),
    );
  }

  downloadImage(imageId: number): Observable<void> {
    return this.getImage(imageId).pipe(
      take(1),
      switchMap(({ srcValue, name }) => this.fileDownload.downloadFromLink(srcValue, { fileName: name ?? undefined })),
    );
  }

  uploadImage(file: Blob, ignoreInterceptors?: readonly string[], isOnlyIdWanted = false): Observable<ImageRecord> {
    const options = uploadOptions(file, ignoreInterceptors, isOnlyIdWanted);
    return this.buildUrl().pipe(
      take(1),
      switchMap((url) => this.httpClient.post(url, file, options)),
      map((answer) => new ImageRecord(answer)),
    );
  }

  uploadImageWithEvents(
    file: Blob,
    ignoreInterceptors?: readonly string[],
    isOnlyIdWanted = false,
  ): Observable<UploadEvent> {
    const options = uploadOptions(file, ignoreInterceptors, isOnlyIdWanted);
    return this.buildUrl().pipe(
      take(1),
      switchMap((url) =>
        this.httpClient.post(url, file, { ...options, observe: 'events' as const, reportProgress: true }),
      ),
      map((event) => toImageUploadEvent(event, file.size)),
      filter((event) => event !== undefined),
    );
  }

  getImageDownloadLink$(imageId: number, ignoreInterceptors?: readonly string[]): Observable<DownloadLink> {
    const headers = ignoreInterceptorsHeaders(ignoreInterceptors);
    return this.buildUrl(imageId).pipe(
      take(1),
      switchMap((url) => this.httpClient.post<DownloadAnswer>(`${url}/downloads`, {}, { headers })),
      map(readDownloadLink),
    );
  }

  /** "resize=64x64" */
  parseOptions(fitMode?: ImageFitMode, size?: ImageSize): Record<string, string> | undefined {
    return fitMode && size ? { [fitMode]: Object.values(size).join('x') } : undefined;
  }
}

function uploadOptions(file: Blob, ignoreInterceptors: readonly string[] | undefined, isOnlyIdWanted: boolean) {
  return {
    headers: {
      ...ignoreInterceptorsHeaders(ignoreInterceptors),
      'Content-Type': file.type,
      ...(file instanceof File && { 'X-Image-Name': encodeURI(stripFileExtension(file.name)) }),
    },
    params: isOnlyIdWanted ? { only: 'id' } : undefined,
  };
}

function toImageUploadEvent(event: HttpEvent<unknown>, size: number): UploadEvent | undefined {
  const uploadEvent = toUploadEvent(event, size);
  if (!isUploadSuccessEvent(uploadEvent)) return uploadEvent;
  return { ...uploadEvent, meta: { fileId: (uploadEvent.body as { id: number }).id } };
}
