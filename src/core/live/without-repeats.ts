import { EMPTY, type Observable, defer, filter, merge } from 'rxjs';

/** Only what happens from now on: live channels repeat their last payload to each new listener. */
export function withoutRepeats<T>(events$: Observable<T>): Observable<T> {
  return defer(() => {
    let isListening = false;
    const listening$ = defer(() => {
      isListening = true;
      return EMPTY;
    });
    return merge(events$, listening$).pipe(filter(() => isListening));
  });
}
