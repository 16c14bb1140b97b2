import type { ValidationErrors } from '@angular/forms';
import { isPlainRecord } from '@core/lib/is-plain-record';
import { ValidatorErrorKey } from '@forms/validation/validator-error-key';

/** What the errors of a whole replicated value say about one version of it. */
export function errorsOfReplication(errors: ValidationErrors | null | undefined, id: string): ValidationErrors | null {
  const message: unknown = errors?.[ValidatorErrorKey.apiValidationError];
  const partialErrors: unknown = errors?.[ValidatorErrorKey.apiReplicatedValueValidationError];
  if (!message && !partialErrors) return null;
  return {
    ...(!!message && { [ValidatorErrorKey.apiValidationError]: messageOfReplication(message, id) }),
    ...(!!partialErrors && { [ValidatorErrorKey.partialReplicatedValueErrors]: partialErrors }),
  };
}

/** Its own message, or the one about all versions. */
function messageOfReplication(message: unknown, id: string): unknown {
  if (!isPlainRecord(message)) return message;
  const { languages } = message;
  return (isPlainRecord(languages) && languages[id]) || message['message'] || message;
}
