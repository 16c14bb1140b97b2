import { isValidDate } from './is-valid-date';

/** Negative, zero or positive, for numbers and for dates; how range validators compare their bounds. */
export function compareValues(a: unknown, b: unknown): number {
  return isValidDate(a) && isValidDate(b) ? a.getTime() - b.getTime() : Number(a) - Number(b);
}
