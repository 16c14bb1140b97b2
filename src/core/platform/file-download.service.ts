import type { Observable } from 'rxjs';

export interface FileDownloadOptions {
  fileName?: string;
  mimeType?: string;
}

/** Saves or shows a file from an address. Never fails: the user has been told. */
export abstract class FileDownloadService {
  abstract downloadFromLink(url: string, options?: FileDownloadOptions): Observable<void>;
}
