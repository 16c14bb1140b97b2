import type { DynamicContentValueItem } from '@kit/dynamic-content/dynamic-content-value-item';
import { ImmutableDynamicContentValueControlShellComponent } from '@forms/controls/immutable-dynamic-content-value/immutable-dynamic-content-value-control-shell.component';
import type { DynamicFormFieldValue } from '../records/dynamic-form-field-value';
import { createCommonControlInputs } from './create-common-control-inputs';
import { storedValueOf } from './dynamic-control-description';
import type { FieldControlMapper } from './field-control';

/** Shows the value as content. The gateway gets its own value back, whatever can be read there. */
export const immutableDynamicControlMapper: FieldControlMapper = (context) => {
  const { field } = context;
  return {
    componentConfiguration: {
      component: ImmutableDynamicContentValueControlShellComponent,
      componentStaticInputs: {
        ...createCommonControlInputs(field),
        dynamicContentValueItem: toDynamicContentValueItem(field.value),
      },
    },
    valueModifiers: {
      beforeWriteValue: () => field.value?.display ?? null,
      beforeFormSubmit: () => storedValueOf(context),
    },
  };
};

export function toDynamicContentValueItem(value: DynamicFormFieldValue | null | undefined): DynamicContentValueItem {
  return { dataTypeName: value?.type ?? 'String', value: value?.raw, displayValue: value?.display };
}
