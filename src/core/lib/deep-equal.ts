import { isPlainRecord } from './is-plain-record';

export interface DeepEqualOptions {
  /** Keys whose values may differ, at every depth. */
  excludedProps?: readonly string[];
}

export function deepEqual(a: unknown, b: unknown, options: DeepEqualOptions = {}): boolean {
  if (Array.isArray(a) && Array.isArray(b)) {
    return a.length === b.length && a.every((item, index) => deepEqual(item, b[index], options));
  }
  if (!isPlainRecord(a) || !isPlainRecord(b)) return a === b;
  const keys = Object.keys(a);
  return (
    keys.length === Object.keys(b).length &&
    keys.every(
      (key) => options.excludedProps?.includes(key) || (Object.hasOwn(b, key) && deepEqual(a[key], b[key], options)),
    )
  );
}
