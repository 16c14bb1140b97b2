import type { ErrorHandler } from '@angular/core';
import { EMPTY, type Observable, type OperatorFunction, catchError } from 'rxjs';

/** For a failure that a service survives but wants known: the stream goes on with something else, or ends. */
export function reportFailure<T, F = never>(
  errorHandler: ErrorHandler,
  otherwise$: Observable<F> = EMPTY,
): OperatorFunction<T, T | F> {
  return catchError((error: unknown) => {
    errorHandler.handleError(error);
    return otherwise$;
  });
}
