import type { Observable } from 'rxjs';

/** The cache has no such entry. */
export class FileSystemCacheMissError extends Error {
  override name = 'FileSystemCacheMissError';
}

/** Texts kept as files, which the phone may throw away. Only `read` fails, always with `FileSystemCacheMissError`. */
export abstract class FileSystemCacheService {
  /** Equal keys name the same entry, whatever value they are. */
  abstract read(namespace: string, key: unknown): Observable<string | null>;
  abstract write(namespace: string, key: unknown, text: string): Observable<void>;
  abstract delete(namespace: string, key: unknown): Observable<void>;
  abstract deleteDirectory(namespace: string): Observable<void>;
  abstract clearAll(): Observable<void>;
}
