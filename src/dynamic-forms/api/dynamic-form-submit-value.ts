import type { DynamicFormSubmitMethod } from './dynamic-form-submit-method';

/** Values by the full paths of their fields, such as "children.0.first_name". What is undefined isn't sent. */
export type DynamicFormData = Readonly<Record<string, unknown>>;

/** A filled form, ready to be stored. */
export interface DynamicFormSubmitValue {
  /** The form's path at the gateway. */
  formId: string;
  submitMethod: DynamicFormSubmitMethod;
  data: DynamicFormData;
  /** Shows that a person has filled in the form. */
  captchaResult?: string;
}
