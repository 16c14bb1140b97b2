import { Injectable } from '@angular/core';
import { isZonePromiseRejection } from './is-zone-promise-rejection';
import type { ErrorHandlingResult, PartialErrorHandler } from './partial-error-handlers.token';
import { ReportableError } from './reportable-error';

/** The last handler of builds that send no crash reports. */
@Injectable({ providedIn: 'root' })
export class ConsoleErrorHandler implements PartialErrorHandler {
  handleError(error: unknown): ErrorHandlingResult {
    const cause = isZonePromiseRejection(error) ? error.rejection : error;
    console.error(...(cause instanceof ReportableError ? [cause, cause.extra] : [cause]));
    return { isFullyHandled: true };
  }
}
