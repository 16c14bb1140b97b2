import type { HttpErrorResponse } from '@angular/common/http';
import { isPlainRecord } from '@core/lib/is-plain-record';
import type { FieldErrorMessage, ValidationErrorItem } from './api-validation-error';

/** The body of a refusal. */
export interface GatewayError {
  type?: string | null;
  /** For the user, in their language. */
  message?: string | null;
  errors?:
    readonly { field: string; message: FieldErrorMessage }[] | Readonly<Record<string, FieldErrorMessage>> | null;
  id?: string | null;
}

/**
 * Empty when something other than the gateway has answered, or nothing at all: the browser then puts an error of its own
 * in the place of the body, such as "Failed to fetch".
 */
export function gatewayErrorOf({ error }: HttpErrorResponse): GatewayError {
  return isPlainRecord(error) && !(error instanceof Error) ? error : {};
}

/** What is wrong at which field. */
export function invalidFieldsOf({ errors }: GatewayError): ValidationErrorItem[] {
  if (Array.isArray(errors))
    return errors.map(({ field, message }) => ({ fieldPath: field, validationError: message }));
  return Object.entries(errors ?? {}).map(([fieldPath, validationError]) => ({ fieldPath, validationError }));
}
