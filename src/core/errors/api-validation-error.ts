/** A message of the gateway about one field; that of a multilingual field may say something else by language id. */
export type FieldErrorMessage = string | { message: string; languages?: Readonly<Record<string, string>> };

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
