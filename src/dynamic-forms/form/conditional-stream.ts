import { type Observable, filter, isObservable, of, switchMap, take } from 'rxjs';

/** Goes on with the source at the first "yes" of the predicate. Answers after it count for nothing. */
export function conditionalStream<A, T>(
  predicate: (argument: A) => Observable<boolean>,
  argument: A,
  source: Observable<T> | (() => T),
): Observable<T> {
  return predicate(argument).pipe(
    filter(Boolean),
    take(1),
    switchMap(() => (isObservable(source) ? source : of(source()))),
  );
}
