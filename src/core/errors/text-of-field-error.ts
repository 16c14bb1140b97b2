import type { FieldErrorMessage } from './api-validation-error';

/** What the gateway says about a field as a whole, whatever it adds about single languages. */
export function textOfFieldError(error: FieldErrorMessage): string {
  return typeof error === 'string' ? error : error.message;
}
