import { DynamicMultipliedValueControlShellComponent } from '@forms/controls/dynamic-multiplied-value/dynamic-multiplied-value-control-shell.component';
import { createCommonControlInputs } from '../field-types/create-common-control-inputs';
import type { FieldControl } from '../field-types/field-control';
import type { DynamicFormFieldItem } from '../records/dynamic-form-field-item';

/** Shows a control once for each value of a list. */
export function multiplyControl(
  field: DynamicFormFieldItem,
  { componentConfiguration, validators = [], valueModifiers }: FieldControl,
): FieldControl {
  const { min_values, max_values, select_hierarchical } = field.options ?? {};
  // The list has them once.
  const inputs = {
    ...componentConfiguration.componentStaticInputs,
    additionalIcons: undefined,
    additionalError: undefined,
  };
  return {
    componentConfiguration: {
      component: DynamicMultipliedValueControlShellComponent,
      componentStaticInputs: {
        ...createCommonControlInputs(field),
        multipliedDynamicControlComponentConfiguration: { ...componentConfiguration, componentStaticInputs: inputs },
        minValuesCount: min_values || 1,
        maxValuesCount: max_values || null,
        isEditModeAvailable: !!select_hierarchical,
        isDraggingAvailable: !select_hierarchical,
        singleControlValidators: validators,
      },
    },
    valueModifiers: valueModifiers && {
      beforeWriteValue: (values) => mapList(values, valueModifiers.beforeWriteValue),
      beforeFormSubmit: (values) => mapList(values, valueModifiers.beforeFormSubmit),
    },
  };
}

function mapList(values: unknown, modify: (value: unknown) => unknown): unknown {
  return Array.isArray(values) ? values.map(modify) : values;
}
