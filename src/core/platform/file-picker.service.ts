import type { Observable } from 'rxjs';

export interface FilePickerOptions {
  /** How many files may be chosen; 0 for any number. */
  limit: number;
}

export abstract class FilePickerService {
  /** The files that the user has chosen; none when he gives up. */
  abstract pickFiles(options: FilePickerOptions): Observable<readonly File[]>;
}
