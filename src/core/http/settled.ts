import { type Observable, catchError, defaultIfEmpty, map, of, take } from 'rxjs';

/** Speaks once when the work is over, however it has ended. */
export function settled(work$: Observable<unknown>): Observable<void> {
  return work$.pipe(
    take(1),
    map(() => undefined),
    catchError(() => of(undefined)),
    defaultIfEmpty(undefined),
  );
}
