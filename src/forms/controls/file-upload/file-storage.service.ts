import { Injectable, inject } from '@angular/core';
import { type Observable, catchError, defaultIfEmpty, map, of, switchMap } from 'rxjs';
import { retryWithoutAnswer } from '@core/errors/retry-without-answer';
import { DownloadsApiService } from '@core/files/api/downloads-api.service';
import { type CreatedFile, FilesApiService } from '@core/files/api/files-api.service';
import { ImagesApiService } from '@core/files/api/images-api.service';
import { UploadApiService } from '@core/files/api/upload-api.service';
import { MimeType } from '@core/files/mime-type';
import { type UploadEvent, isUploadSuccessEvent } from '@core/files/upload-event';
import { SKIP_ERROR_INTERCEPTOR_HEADERS } from '@core/http/skip-error-interceptor-headers';
import { SkipInterceptorHeader } from '@core/http/skip-interceptor-header';
import { catchApiValidationErrors } from '@forms/form-base/catch-api-validation-errors';
import { GlobalErrorsVisibility } from '@forms/validation/global-errors-visibility';
import type { VersatileFileUploadControlComponent } from './versatile-file-upload-control.component';

export const DEFAULT_MIME_TYPE = MimeType.plainText;

/** A picture that got lost on its way is sent again before anybody hears of it. */
const PICTURE_HEADERS = [
  SkipInterceptorHeader.statusCode,
  'X-Skip-ErrorNoAnswerInterceptor',
  'X-Skip-ErrorMaintenanceInterceptor',
  'X-Skip-ErrorServerInternalErrorInterceptor',
];

/** How a control wants its files to be stored. */
export type FileStorageOptions = Pick<
  VersatileFileUploadControlComponent,
  'createFile' | 'fileType' | 'form' | 'useImageEndpoint'
>;

/** The files behind the ids in a form: at the gateway, as files or as pictures. */
@Injectable()
export class FileStorageService {
  private readonly downloadsApi = inject(DownloadsApiService);
  private readonly filesApi = inject(FilesApiService);
  private readonly imagesApi = inject(ImagesApiService);
  private readonly uploadApi = inject(UploadApiService);

  /** The success event names the stored file. What the gateway says about its fields goes to the form. */
  createFileUploadRequest(file: File, options: FileStorageOptions): Observable<UploadEvent> {
    if (options.useImageEndpoint) {
      return this.imagesApi.uploadImageWithEvents(file, PICTURE_HEADERS).pipe(retryWithoutAnswer());
    }
    const createFile = options.createFile ?? ((newFile: File) => this.createFile(newFile, options));
    return createFile(file).pipe(
      switchMap((created) => this.sendContent(file, created)),
      catchApiValidationErrors(options.form, GlobalErrorsVisibility.all),
    );
  }

  /** Null when it can't be found out: the file may be gone. That is no reason to leave the form. */
  findFileName(id: number, { useImageEndpoint }: FileStorageOptions): Observable<string | null> {
    const name$ = useImageEndpoint
      ? this.imagesApi.getImage(id).pipe(map(({ name }) => name ?? null))
      : this.downloadsApi
          .getDownloadLink(id, [SkipInterceptorHeader.statusCode, ...SKIP_ERROR_INTERCEPTOR_HEADERS])
          .pipe(map(({ fileName }) => fileName));
    return name$.pipe(
      catchError(() => of(null)),
      defaultIfEmpty(null),
    );
  }

  openFile(id: number, { useImageEndpoint }: FileStorageOptions): Observable<void> {
    return useImageEndpoint ? this.imagesApi.downloadImage(id) : this.downloadsApi.downloadFile(id);
  }

  private createFile({ name, size, type }: File, { fileType }: FileStorageOptions): Observable<CreatedFile> {
    const record = { type: fileType, size, filename: name, mime_type: type || DEFAULT_MIME_TYPE };
    return this.filesApi.create(record, true);
  }

  private sendContent(file: File, { file_id, mime_type, uploadUrl }: CreatedFile): Observable<UploadEvent> {
    const mimeType = mime_type || file.type || DEFAULT_MIME_TYPE;
    return this.uploadApi
      .uploadFile({ uploadUrl, file, mimeType })
      .pipe(map((event) => (isUploadSuccessEvent(event) ? { ...event, meta: { fileId: file_id } } : event)));
  }
}
