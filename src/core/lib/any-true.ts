import { type Observable, combineLatest, map } from 'rxjs';

/** Whether one of the latest values is true; speaks as soon as every stream has spoken. */
export function anyTrue(...streams: readonly Observable<boolean>[]): Observable<boolean> {
  return combineLatest(streams).pipe(map((flags) => flags.some(Boolean)));
}
