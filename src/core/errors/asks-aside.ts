import { ErrorHandler, inject } from '@angular/core';
import { type Observable, catchError, defaultIfEmpty, of, timeout } from 'rxjs';

/** Milliseconds that people wait who came for something else. */
const PATIENCE = 5000;

/**
 * For a question beside what people came for: refused or silent, it costs what its answer would have added, and nothing
 * else. Its request is to be a quiet one. To be called where `inject` works.
 */
export function asksAside(): <T, F>(answer$: Observable<T>, otherwise: F) => Observable<T | F> {
  const errorHandler = inject(ErrorHandler);
  return (answer$, otherwise) =>
    answer$.pipe(
      timeout({ first: PATIENCE }),
      catchError((error: unknown) => {
        errorHandler.handleError(error);
        return of(otherwise);
      }),
      defaultIfEmpty(otherwise),
    );
}
