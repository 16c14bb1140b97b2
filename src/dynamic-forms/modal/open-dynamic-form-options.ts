import type { Injector } from '@angular/core';
import type { Observable } from 'rxjs';
import type { DynamicFormSubmitMethod } from '../api/dynamic-form-submit-method';
import type { DynamicFormData, DynamicFormSubmitValue } from '../api/dynamic-form-submit-value';

export interface OpenDynamicFormOptions {
  /** The form's path at the gateway. */
  formId: string;
  submitMethod: DynamicFormSubmitMethod;
  /** For the first values of fields, by their names. */
  defaultFormValue?: DynamicFormData;
  usePreviewForm?: boolean;
  /** Around the form. */
  injector?: Injector;
  /** Stored together with what the user fills in; it wins. */
  additionalFormValue?: DynamicFormData;
  /** In place of the gateway's question. */
  customFormSubmitConfirm?: (value: DynamicFormSubmitValue) => Observable<boolean>;
}
