/** Whether a form makes a new record or changes one. New records begin with the proposed values. */
export enum DynamicFormSubmitMethod {
  create = 'CREATE',
  update = 'UPDATE',
}
