import type { HttpErrorResponse } from '@angular/common/http';
import { ReportableError } from './reportable-error';

export const REQUEST_ID_HEADER = 'Request-ID';

/** A failed answer that an interceptor has already dealt with in front of the user. */
export class HttpError extends ReportableError {
  readonly status: number;

  constructor(readonly originalError: HttpErrorResponse) {
    const { status, url, headers } = originalError;
    super('New HTTP error response.', {
      status,
      original_error: originalError,
      url,
      request_id: headers.get(REQUEST_ID_HEADER),
    });
    this.status = status;
    this.name = `HTTP ${status} error`;
  }
}
