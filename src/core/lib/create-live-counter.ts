import { EMPTY, type Observable, defer, filter, map, merge, scan, startWith } from 'rxjs';

export interface LiveCounter {
  initialValue: number;
  /** The count never falls below it. */
  minValue?: number;
  add$: Observable<unknown>;
  subtract$: Observable<unknown>;
}

/** A count that each event moves by one. What a live channel repeats to a new listener is part of the initial value. */
export function createLiveCounter({ initialValue, minValue = 0, add$, subtract$ }: LiveCounter): Observable<number> {
  return defer(() => {
    let isListening = false;
    const listening$ = defer(() => {
      isListening = true;
      return EMPTY;
    });
    return merge(add$.pipe(map(() => 1)), subtract$.pipe(map(() => -1)), listening$).pipe(
      filter(() => isListening),
      scan((count, step) => Math.max(minValue, count + step), initialValue),
      startWith(initialValue),
    );
  });
}
