import type { ValidatorFn } from '@angular/forms';
import type { ControlComponentConfiguration } from '@forms/controls/dynamic-control/control-component-configuration';
import type { DynamicFormSubmitMethod } from '../api/dynamic-form-submit-method';
import type { DynamicFormFieldItem } from '../records/dynamic-form-field-item';

/** Translates between a value as the gateway keeps it and as a control does. */
export interface FieldValueModifiers {
  beforeWriteValue: (value: unknown) => unknown;
  beforeFormSubmit: (value: unknown) => unknown;
}

/** The control that stands for a field, and what the form does with its value. */
export interface FieldControl {
  componentConfiguration: ControlComponentConfiguration;
  validators?: readonly ValidatorFn[];
  valueModifiers?: FieldValueModifiers;
  /** Whoever leaves it off says no. */
  isSwitch?: boolean;
}

export interface FieldContext {
  field: DynamicFormFieldItem;
  submitMethod?: DynamicFormSubmitMethod;
}

/** Chooses the control of a field. It may fail; the field is then only shown. */
export type FieldControlMapper = (context: FieldContext) => FieldControl;
