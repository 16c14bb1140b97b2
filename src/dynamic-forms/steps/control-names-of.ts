import type { TypedDynamicFormItem } from '../records/dynamic-form-item';
import { isDynamicFormField, isDynamicFormGroup, isDynamicFormSubForm } from '../records/dynamic-form-item-guards';

/** The names under which the controls of items stand in the level around them. Groups add no level. */
export function controlNamesOf(items: readonly TypedDynamicFormItem[] | null | undefined): string[] {
  return (items ?? []).flatMap((entry) => {
    if (isDynamicFormGroup(entry)) return controlNamesOf(entry.item.items);
    return isDynamicFormField(entry) || isDynamicFormSubForm(entry) ? (entry.item.name ?? []) : [];
  });
}
