import { EMPTY, type Observable, isObservable, of, switchMap } from 'rxjs';

/** Goes on with the source for every "yes" of the predicate; each answer drops what the one before has started. */
export function conditionalStream<A, T>(
  predicate: (argument: A) => Observable<boolean>,
  argument: A,
  source: Observable<T> | (() => T),
): Observable<T> {
  return predicate(argument).pipe(
    switchMap((isAllowed) => {
      if (!isAllowed) return EMPTY;
      return isObservable(source) ? source : of(source());
    }),
  );
}
