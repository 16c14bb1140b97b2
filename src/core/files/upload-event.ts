import { type HttpEvent, HttpEventType } from '@angular/common/http';
import { isPlainRecord } from '@core/lib/is-plain-record';

export enum UploadEventType {
  uploadStarted = 'uploadStarted',
  uploadProgress = 'uploadProgress',
  chunkSuccess = 'chunkSuccess',
  uploadSuccess = 'uploadSuccess',
  uploadFailed = 'uploadFailed',
}

export interface UploadStartedEvent {
  type: UploadEventType.uploadStarted;
}

export interface UploadProgressEvent {
  type: UploadEventType.uploadProgress;
  /** Of the whole file. */
  uploadedBytesTotal: number;
  /** 0 to 100. */
  uploadedBytesPercentage: number;
}

export interface ChunkSuccessEvent {
  type: UploadEventType.chunkSuccess;
  chunkIndex: number;
}

export interface UploadSuccessEvent {
  type: UploadEventType.uploadSuccess;
  /** The gateway's answer; absent after an upload in parts. */
  body?: unknown;
  /** Only of pictures. */
  meta?: { fileId: number };
}

export interface UploadFailedEvent {
  type: UploadEventType.uploadFailed;
  originalError: unknown;
}

export type UploadEvent =
  UploadStartedEvent | UploadProgressEvent | ChunkSuccessEvent | UploadSuccessEvent | UploadFailedEvent;

const TYPES: readonly unknown[] = Object.values(UploadEventType);

export function isUploadEvent(value: unknown): value is UploadEvent {
  return isPlainRecord(value) && TYPES.includes(value['type']);
}

export function isUploadProgressEvent(value: unknown): value is UploadProgressEvent {
  return isUploadEvent(value) && value.type === UploadEventType.uploadProgress;
}

export function isUploadSuccessEvent(value: unknown): value is UploadSuccessEvent {
  return isUploadEvent(value) && value.type === UploadEventType.uploadSuccess;
}

export function isUploadFailedEvent(value: unknown): value is UploadFailedEvent {
  return isUploadEvent(value) && value.type === UploadEventType.uploadFailed;
}

export interface UploadedPart {
  index: number;
  /** Where the part begins in the file. */
  firstByte: number;
}

/** What an HTTP event means for the upload of a whole file or of one part; nothing for the other events. */
export function toUploadEvent(
  event: HttpEvent<unknown>,
  totalSize?: number,
  part?: UploadedPart,
): UploadEvent | undefined {
  switch (event.type) {
    case HttpEventType.Sent:
      return { type: UploadEventType.uploadStarted };
    case HttpEventType.UploadProgress: {
      const uploadedBytesTotal = event.loaded + (part?.firstByte ?? 0);
      const uploadedBytesPercentage = (uploadedBytesTotal * 100) / (totalSize || event.total || 1);
      return { type: UploadEventType.uploadProgress, uploadedBytesTotal, uploadedBytesPercentage };
    }
    case HttpEventType.Response:
      return part
        ? { type: UploadEventType.chunkSuccess, chunkIndex: part.index }
        : { type: UploadEventType.uploadSuccess, body: event.body };
    default:
      return undefined;
  }
}
