import { InjectionToken } from '@angular/core';

export interface ErrorHandlingResult {
  /** No further handler is asked. */
  isFullyHandled: boolean;
}

/** Takes its share of an unhandled error. */
export interface PartialErrorHandler {
  handleError(error: unknown): ErrorHandlingResult | Promise<ErrorHandlingResult>;
}

/** Asked one after another, in the order in which they are provided. */
export const PARTIAL_ERROR_HANDLERS = new InjectionToken<readonly PartialErrorHandler[]>('PARTIAL_ERROR_HANDLERS');
