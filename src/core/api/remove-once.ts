import { HttpErrorResponse } from '@angular/common/http';
import { type Observable, catchError, of, throwError } from 'rxjs';
import type { RequestConfiguration } from './request-options';

/**
 * A removal that succeeds as well when nothing is left to remove: the answer to the first attempt got lost, or somebody
 * else was faster. Then it speaks with null. Send the request with what it gets.
 */
export function removeOnce<T>(send: (request: RequestConfiguration) => Observable<T>): Observable<T | null> {
  return send({ ignoreInterceptors: ['X-Skip-ErrorNotFoundInterceptor'] }).pipe(
    catchError((error: unknown) =>
      error instanceof HttpErrorResponse && error.status === 404 ? of(null) : throwError(() => error),
    ),
  );
}
