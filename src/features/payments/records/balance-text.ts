import type { ColoredText } from '@core/values/colored-text';
import type { ValueWithFormatted } from '@core/values/value-with-formatted';

/** A balance in the gateway's words, red when it is a debt. */
export function balanceText(balance: ValueWithFormatted | null | undefined): ColoredText {
  return { text: balance?.formatted ?? '', atomType: (balance?.value ?? 0) < 0 ? 'danger' : 'text' };
}
