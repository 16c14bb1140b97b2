import { isPlainRecord } from './is-plain-record';

/** JSON with sorted keys: equal values give equal texts. */
export function stableJson(value: unknown): string {
  return (
    JSON.stringify(value, (_, entry: unknown) =>
      isPlainRecord(entry) ? Object.fromEntries(Object.entries(entry).sort(([a], [b]) => (a < b ? -1 : 1))) : entry,
    ) ?? ''
  );
}
