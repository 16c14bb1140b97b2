import type { DynamicDataSetEntry, DynamicDataSetGroup } from '@kit/dynamic-data-set/dynamic-data-set-group';
import { toDynamicContentValueItem } from '../field-types/immutable-field';
import type { DynamicFormDefinition } from '../records/dynamic-form-configuration';
import type { TypedDynamicFormItem } from '../records/dynamic-form-item';
import { DynamicFormItemKind } from '../records/dynamic-form-item-kind';

const LABEL_ON_TOP = 0;

/** A described form as labelled values. */
export function toDataSet({ title, items }: DynamicFormDefinition): DynamicDataSetGroup {
  return { heading: title?.text, items: toEntries(items) };
}

const toEntries = (items: readonly (TypedDynamicFormItem | undefined)[] | null | undefined): DynamicDataSetEntry[] =>
  (items ?? []).flatMap((item) => (item?.item.is_visible ? toEntry(item) : []));

/** Texts explain how to fill in a form; here there is nothing to fill in. */
function toEntry({ kind, item }: TypedDynamicFormItem): DynamicDataSetEntry | [] {
  switch (kind) {
    case DynamicFormItemKind.group:
      return { heading: item.label, items: toEntries(item.items) };
    case DynamicFormItemKind.subForm:
    case DynamicFormItemKind.subFormItem:
      return { items: toEntries(item.items) };
    case DynamicFormItemKind.field:
      return {
        item: toDynamicContentValueItem(item.value),
        label: item.label,
        labelPosition: item.label_type === LABEL_ON_TOP ? 'bottom' : 'left',
        helpText: item.help_text,
      };
    default:
      return [];
  }
}
