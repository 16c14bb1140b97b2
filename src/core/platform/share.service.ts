import type { Observable } from 'rxjs';

export interface ShareData {
  title?: string;
  text?: string;
  url: string;
}

/** Hands something to another app. */
export abstract class ShareService {
  abstract share(data: ShareData): Observable<unknown>;
  /** Copies a text and says so. */
  abstract copyToClipboard(text: string): void;
}
