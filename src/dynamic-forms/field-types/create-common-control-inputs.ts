import type { AdditionalIcon } from '@forms/controls/base/described-form-control';
import type { DynamicFormFieldItem } from '../records/dynamic-form-field-item';

/** What the controls of all fields are told: the texts around them, and their size. */
export function createCommonControlInputs(field: DynamicFormFieldItem): Record<string, unknown> {
  return {
    label: field.label ?? undefined,
    labelOnTop: field.label_type === 0,
    helpText: field.help_text,
    placeholder: field.placeholder ?? undefined,
    inputSize: field.size ?? 'default',
    toolTip: field.tooltip,
    autoComplete: field.autocomplete ?? 'off',
    additionalIcons: additionalIconsOf(field),
    addOnBefore: field.prefix ?? undefined,
    addOnAfter: field.suffix ?? undefined,
    additionalError: field.error?.text ?? undefined,
  };
}

function additionalIconsOf({ internal_note, is_frontend_ready }: DynamicFormFieldItem): AdditionalIcon[] | undefined {
  const icons: AdditionalIcon[] = [];
  if (internal_note) icons.push({ iconName: 'information-circle-inverted', hint: internal_note });
  if (!is_frontend_ready) icons.push({ iconName: 'fe-not-ready', hint: '' });
  return icons.length ? icons : undefined;
}
