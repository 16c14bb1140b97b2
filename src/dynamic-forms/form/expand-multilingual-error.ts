import type { ValidationErrorItem } from '@core/errors/api-validation-error';
import { isPlainRecord } from '@core/lib/is-plain-record';

/** In the list of all errors, a message about several languages stands once by itself and once for each of them. */
export function expandMultilingualError(item: ValidationErrorItem): readonly ValidationErrorItem[] {
  const { validationError, fieldLabel, fieldPath } = item;
  if (typeof validationError === 'string') return [item];
  const { message, languages } = validationError;
  const ofLanguages = isPlainRecord(languages) ? Object.entries(languages) : [];
  return [
    { ...item, validationError: message },
    ...ofLanguages.map(([code, text]) => ({
      fieldPath,
      fieldLabel: fieldLabel ? `${fieldLabel} - ${code}` : code,
      validationError: String(text),
    })),
  ];
}
