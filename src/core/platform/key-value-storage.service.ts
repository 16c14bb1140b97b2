import type { Observable } from 'rxjs';

/** Texts that the phone keeps in the clear, by keys such as "ClubManager::StoredClubs". Never for secrets. */
export abstract class KeyValueStorageService {
  abstract get$(key: string): Observable<string | null>;
  abstract set$(key: string, value: string): Observable<void>;
  abstract remove$(key: string): Observable<void>;
  abstract getKeys$(): Observable<string[]>;
  abstract removeAll$(): Observable<void>;
  abstract getAll$(): Observable<{ key: string; value: string | null }[]>;
}
