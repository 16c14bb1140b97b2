import type { SelectOption } from './select-option';

/** As selects take them. */
export function toSelectOptions(options: readonly SelectOption[]): { label: string; value: SelectOption['value'] }[] {
  return options.map(({ label, value }) => ({ label: label ?? '', value }));
}
