/** A message of the gateway about one field; multilingual fields name the languages it is about. */
export type FieldErrorMessage = string | { message: string; languages: readonly string[] };

export interface ValidationErrorItem {
  fieldPath: string;
  validationError: FieldErrorMessage;
  fieldLabel?: string;
}

/** The gateway refused some fields; the form that sent them shows each message at its field. */
export class ApiValidationError extends Error {
  override name = 'ApiValidationError';

  constructor(readonly invalidFields: readonly ValidationErrorItem[]) {
    super('');
  }
}
