import { DynamicFormSubmitMethod } from '../api/dynamic-form-submit-method';
import type { FieldContext, FieldControl } from './field-control';

/** A field ready to be put into a form: its control, and the state to begin with. */
export interface DynamicControlDescription extends FieldControl {
  name: string;
  state: { value: unknown; disabled: boolean };
}

export function createDynamicControlDescription(
  context: FieldContext,
  control: FieldControl,
): DynamicControlDescription {
  const { field } = context;
  const { valueModifiers } = control;
  const value = storedValueOf(context);
  return {
    ...control,
    name: field.name,
    state: { value: valueModifiers ? valueModifiers.beforeWriteValue(value) : value, disabled: field.isDisabled },
    componentConfiguration: {
      ...control.componentConfiguration,
      enforceComponentRerender: field.destroy_on_change === true,
    },
  };
}

/** The value that the gateway knows, or proposes for a new record. */
export function storedValueOf({ field, submitMethod }: FieldContext): unknown {
  return field.value?.formControlValue(submitMethod === DynamicFormSubmitMethod.create) ?? null;
}
