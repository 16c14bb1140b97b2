import { type Observable, type OperatorFunction, defer, endWith, map, switchMap, takeWhile, tap } from 'rxjs';

const ENDED = Symbol('ended');

/**
 * Like `switchMap`, but an inner stream that ends without a value ends the whole: its request has been refused and dealt
 * with, and whoever waits for an answer has to hear that none will come.
 */
export function switchMapToEnd<T, R>(project: (value: T) => Observable<R>): OperatorFunction<T, R> {
  return (source$) =>
    source$.pipe(
      switchMap((value) =>
        defer(() => {
          let hasValue = false;
          return project(value).pipe(
            tap(() => (hasValue = true)),
            map((result): R | typeof ENDED => result),
            endWith<R | typeof ENDED>(ENDED),
            takeWhile((result) => result !== ENDED || !hasValue),
          );
        }),
      ),
      takeWhile((result): result is R => result !== ENDED),
    );
}
