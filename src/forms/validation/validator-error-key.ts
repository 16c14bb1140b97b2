/** The keys under which errors stand in the errors record of a form control. */
export const ValidatorErrorKey = {
  match: 'fieldsMatch',
  minlength: 'minlength',
  maxlength: 'maxlength',
  required: 'required',
  /** What the gateway says: on a control its message, on a form the records of all fields that it lists. */
  apiValidationError: 'apiValidationError',
  apiReplicatedValueValidationError: 'apiReplicatedValueValidationError',
  email: 'incorrectEmail',
  greaterThan: 'valueMustBeGreaterThan',
  lowerThan: 'valueMustBeLowerThan',
  allReplicatedValuesRequired: 'allReplicatedValuesRequired',
  anyReplicatedValueRequired: 'anyReplicatedValueRequired',
  defaultReplicatedValueRequired: 'defaultReplicatedValueRequired',
  partialReplicatedValueErrors: 'partialReplicatedValueErrors',
  /** Of a list: its rows say what is wrong with them. */
  invalidRows: 'invalidRows',
  /** A text of the validator's own, shown as it is. */
  plainError: 'plainError',
  minDate: 'minDate',
  maxDate: 'maxDate',
  min: 'min',
  max: 'max',
} as const;
