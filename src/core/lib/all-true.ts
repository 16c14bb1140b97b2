import { type Observable, combineLatest, map } from 'rxjs';

/** Whether all latest values are true; speaks as soon as every stream has spoken. */
export function allTrue(...streams: readonly Observable<boolean>[]): Observable<boolean> {
  return combineLatest(streams).pipe(map((flags) => flags.every(Boolean)));
}
