import { type HttpEvent, HttpEventType } from '@angular/common/http';
import { Injectable } from '@angular/core';
import {
  EMPTY,
  type MonoTypeOperatorFunction,
  type Observable,
  type OperatorFunction,
  catchError,
  concat,
  concatMap,
  defer,
  filter,
  from,
  map,
  of,
  retry,
  switchMap,
  take,
  tap,
  throwError,
} from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import { ignoreInterceptorsHeaders } from '@core/api/request-options';
import { SkipInterceptorHeader } from '@core/http/skip-interceptor-header';
import { concatWithOverlap } from '@core/lib/concat-with-overlap';
import { FileSize } from '../file-size';
import { type FileChunk, contentRangeOf, splitFileIntoChunks } from '../split-file-into-chunks';
import { type UploadEvent, UploadEventType, toUploadEvent } from '../upload-event';

export interface UploadRequest {
  /** From the answer to the file's creation. */
  uploadUrl: string;
  file: Blob;
  mimeType: string;
  extraHeaders?: Readonly<Record<string, string>>;
}

/** Sends the content of files, large ones part by part. The streams never fail: they end with success or failure. */
@Injectable()
export class UploadApiService extends BaseApiService {
  readonly endpoint = 'uploads';
  readonly chunkSize = FileSize._10MB;

  uploadFile(request: UploadRequest): Observable<UploadEvent> {
    return request.file.size > this.chunkSize ? this.uploadFileInChunks(request) : this.uploadWholeFile(request);
  }

  uploadWholeFile(request: UploadRequest): Observable<UploadEvent> {
    return this.createUploadRequest(request).pipe(
      failWithoutAnswer(),
      toUploadEvents((event) => toUploadEvent(event, request.file.size)),
      catchError(toFailure),
    );
  }

  /** One part after another; a part that fails is sent once more. */
  uploadFileInChunks(request: UploadRequest): Observable<UploadEvent> {
    const chunks = splitFileIntoChunks(request.file, this.chunkSize);
    return concat(
      from(chunks).pipe(concatMap((chunk) => this.uploadChunk(request, chunk))),
      of<UploadEvent>({ type: UploadEventType.uploadSuccess }),
    ).pipe(catchError(toFailure));
  }

  createUploadRequest({ uploadUrl, file, mimeType, extraHeaders }: UploadRequest): Observable<HttpEvent<unknown>> {
    const headers = {
      ...ignoreInterceptorsHeaders([SkipInterceptorHeader.statusCode]),
      'Content-Type': mimeType,
      ...extraHeaders,
    };
    return this.apiEnvironment$.pipe(
      map((environment) => environment?.apiUrl),
      filter((apiUrl) => apiUrl !== undefined),
      take(1),
      switchMap((apiUrl) =>
        this.httpClient.put(concatWithOverlap(apiUrl, uploadUrl), file, {
          headers,
          observe: 'events',
          reportProgress: true,
        }),
      ),
    );
  }

  private uploadChunk(request: UploadRequest, chunk: FileChunk): Observable<UploadEvent> {
    const { size } = request.file;
    const extraHeaders = { ...request.extraHeaders, 'Content-Range': contentRangeOf(chunk, size) };
    return this.createUploadRequest({ ...request, file: chunk.content, extraHeaders }).pipe(
      failWithoutAnswer(),
      toUploadEvents((event) => toUploadEvent(event, size, chunk)),
      retry(1),
    );
  }
}

/** A refusal that an interceptor has shown to the user ends the request in silence; it is no success. */
function failWithoutAnswer(): MonoTypeOperatorFunction<HttpEvent<unknown>> {
  return (events$) =>
    defer(() => {
      let isAnswered = false;
      const failure$ = throwError(() => new Error('The upload ended without an answer.'));
      return concat(
        events$.pipe(tap((event) => (isAnswered ||= event.type === HttpEventType.Response))),
        defer(() => (isAnswered ? EMPTY : failure$)),
      );
    });
}

function toUploadEvents(
  read: (event: HttpEvent<unknown>) => UploadEvent | undefined,
): OperatorFunction<HttpEvent<unknown>, UploadEvent> {
  return (events$) =>
    events$.pipe(
      map(read),
      filter((event) => event !== undefined),
    );
}

function toFailure(originalError: unknown): Observable<UploadEvent> {
  return of({ type: UploadEventType.uploadFailed, originalError });
}
