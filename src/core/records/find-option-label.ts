import { isBlank } from '@core/lib/is-blank';
import type { SelectOption } from './select-option';

/** The label of a value, which may come as a number or a text. One without a label stands for itself. */
export function findOptionLabel<T>(value: T, options: readonly SelectOption[]): T | string {
  if (isBlank(value)) return value;
  const text = String(value);
  return options.find((option) => String(option.value) === text)?.label ?? value;
}
