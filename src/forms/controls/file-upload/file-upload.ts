import { signal } from '@angular/core';
import { nanoid } from 'nanoid';
import { EMPTY, type Observable, catchError, filter, finalize, map, take, tap } from 'rxjs';
import { type UploadEvent, isUploadProgressEvent, isUploadSuccessEvent } from '@core/files/upload-event';

export type FileUploadStatus = 'running' | 'stored' | 'failed';

/** A picked file on its way to the gateway. */
export class FileUpload {
  readonly uuid = nanoid(10);
  /** From 0 to 1. */
  readonly progress = signal(0);
  readonly status = signal<FileUploadStatus>('running');
  /** Of the stored file. */
  readonly id = signal<number | null>(null);

  constructor(readonly file: File) {}

  /** Speaks once, with the id of the stored file. Every other end is a failure, also a silent one. */
  follow(events$: Observable<UploadEvent>): Observable<number> {
    return events$.pipe(
      tap((event) => {
        if (isUploadProgressEvent(event)) this.progress.set(event.uploadedBytesPercentage / 100);
      }),
      filter(isUploadSuccessEvent),
      map(({ meta }) => meta?.fileId),
      filter((id) => id !== undefined),
      take(1),
      tap((id) => {
        this.id.set(id);
        this.status.set('stored');
      }),
      catchError(() => EMPTY),
      finalize(() => this.status.update((status) => (status === 'running' ? 'failed' : status))),
    );
  }
}
