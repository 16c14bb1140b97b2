import { type Observable, forkJoin, map, of, switchMap } from 'rxjs';
import type { KeyValueStorageService } from './key-value-storage.service';

/** Forgets everything that the phone keeps under such keys. */
export function removePreferences(
  preferences: KeyValueStorageService,
  isMeant: (key: string) => boolean,
): Observable<void> {
  return preferences.getKeys$().pipe(
    map((keys) => keys.filter(isMeant)),
    switchMap((keys) => (keys.length ? forkJoin(keys.map((key) => preferences.remove$(key))) : of([]))),
    map(() => undefined),
  );
}
