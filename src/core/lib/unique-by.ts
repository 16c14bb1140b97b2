/** The first item for each key, in order. */
export function uniqueBy<T>(list: readonly T[], keyFn: (item: T) => unknown): T[] {
  const seen = new Set<unknown>();
  return list.filter((item) => {
    const key = keyFn(item);
    return !seen.has(key) && seen.add(key);
  });
}
