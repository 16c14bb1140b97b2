/** One record with the entries of all; the later ones win. */
export function mergeRecords<T extends object>(list: readonly T[]): Partial<T> {
  return Object.assign({}, ...list) as Partial<T>;
}
