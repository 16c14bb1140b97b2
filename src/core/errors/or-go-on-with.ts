import { type OperatorFunction, catchError, defaultIfEmpty, of, timeout } from 'rxjs';

/** Milliseconds that people wait who came for something else. */
const PATIENCE = 5000;

/**
 * For a question beside what people came for: refused or silent, it costs what its answer would have added, and nothing
 * else. Its request is to be a quiet one.
 */
export function orGoOnWith<T, F>(otherwise: F): OperatorFunction<T, T | F> {
  return (answer$) =>
    answer$.pipe(
      timeout({ first: PATIENCE }),
      catchError(() => of(otherwise)),
      defaultIfEmpty(otherwise),
    );
}
