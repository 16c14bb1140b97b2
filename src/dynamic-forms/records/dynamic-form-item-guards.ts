import type { DynamicFormItem, DynamicFormItemOf } from './dynamic-form-item';
import { DynamicFormItemKind } from './dynamic-form-item-kind';

const isOfKind =
  <K extends DynamicFormItemKind>(kind: K) =>
  (item: Pick<DynamicFormItem, 'kind'> | null | undefined): item is DynamicFormItemOf<K> =>
    item?.kind === kind;

export const isDynamicFormField = isOfKind(DynamicFormItemKind.field);
export const isDynamicFormGroup = isOfKind(DynamicFormItemKind.group);
export const isDynamicFormSubForm = isOfKind(DynamicFormItemKind.subForm);
export const isDynamicFormSubFormItem = isOfKind(DynamicFormItemKind.subFormItem);
