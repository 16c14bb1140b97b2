import type { Observable } from 'rxjs';

/**
 * Secrets, kept by the phone's own key store: readable after the first unlock, on this device only, never synchronised
 * with others. Keys are those of the caller; a prefix that the store needs is added and removed behind this service.
 */
export abstract class SecureStorageService {
  /** Null when there is no such entry; a store that can't be read fails. */
  abstract get$(key: string): Observable<string | null>;
  abstract set$(key: string, secret: string): Observable<void>;
  /** A missing entry is no failure. */
  abstract remove$(key: string): Observable<void>;
  abstract getKeys$(): Observable<string[]>;
}
