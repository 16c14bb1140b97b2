import { isBlank } from '@core/lib/is-blank';
import type { SelectOption } from '@core/records/select-option';

/** The label of a value, which may come as a number or a text; one without a label stands for itself. */
export function findEnumeratorLabel(value: unknown, options: readonly SelectOption[]): string {
  if (isBlank(value)) return '';
  const text = String(value);
  return options.find((option) => String(option.value) === text)?.label ?? text;
}
