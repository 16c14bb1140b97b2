import { type Observable, map, merge, scan, startWith } from 'rxjs';

export interface LiveCounter {
  initialValue: number;
  /** The count never falls below it. */
  minValue?: number;
  add$: Observable<unknown>;
  subtract$: Observable<unknown>;
}

/** A count that each event moves by one. */
export function createLiveCounter({ initialValue, minValue = 0, add$, subtract$ }: LiveCounter): Observable<number> {
  return merge(add$.pipe(map(() => 1)), subtract$.pipe(map(() => -1))).pipe(
    scan((count, step) => Math.max(minValue, count + step), initialValue),
    startWith(initialValue),
  );
}
