import { HttpErrorResponse } from '@angular/common/http';
import { gatewayErrorOf } from './gateway-error';
import { HttpError } from './http-error';

/** What the gateway tells the user about a failed request, also when an interceptor has already wrapped the answer. */
export function gatewayMessageOf(error: unknown): string | null {
  const answer = error instanceof HttpError ? error.originalError : error;
  return answer instanceof HttpErrorResponse ? gatewayErrorOf(answer).message || null : null;
}
