import { isValidDate } from '@core/lib/is-valid-date';

export interface Equatable {
  equals(other: unknown): boolean;
}

export function isEquatable(value: unknown): value is Equatable {
  return typeof (value as Partial<Equatable> | null | undefined)?.equals === 'function';
}

/** Same instant, same elements, or whatever the values themselves take for equal. */
export function valuesEqual(a: unknown, b: unknown): boolean {
  if (isEquatable(a) && isEquatable(b)) return a.equals(b);
  if (isValidDate(a) && isValidDate(b)) return a.getTime() === b.getTime();
  if (Array.isArray(a) && Array.isArray(b)) {
    return a.length === b.length && a.every((item, index) => valuesEqual(item, b[index]));
  }
  return a === b;
}
