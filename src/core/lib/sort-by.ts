type KeyFn<T> = (item: T) => unknown;
export type SortKey<T> = { asc: KeyFn<T> } | { desc: KeyFn<T> };

export interface Sorting<T> {
  asc(keyFn: KeyFn<T>): T[];
  desc(keyFn: KeyFn<T>): T[];
  by(keys?: readonly (SortKey<T> | null | undefined | false)[] | null): T[];
}

/** Sorts the list itself; the first key that tells two items apart decides. */
export function sortBy<T>(list: T[]): Sorting<T> {
  const by: Sorting<T>['by'] = (keys) => {
    const comparers = (keys ?? []).filter((key) => !!key).map(toComparer);
    return comparers.length ? list.sort((a, b) => firstDifference(comparers, a, b)) : list;
  };
  return { by, asc: (asc) => by([{ asc }]), desc: (desc) => by([{ desc }]) };
}

/** What has no key comes before what has one. */
export function sortKeyCompare(a: unknown, b: unknown): number {
  if (a === b || (a instanceof Date && b instanceof Date && a.getTime() === b.getTime())) return 0;
  if (isMissing(a) || isMissing(b)) return Number(isMissing(b)) - Number(isMissing(a));
  if (typeof a === 'string' && typeof b === 'string') return a.localeCompare(b);
  return (a as number) > (b as number) ? 1 : -1;
}

/** Comparisons with these are always false, which would shuffle the other items. */
function isMissing(key: unknown): boolean {
  return key === undefined || key === null || Number.isNaN(key instanceof Date ? key.getTime() : key);
}

type Comparer<T> = (a: T, b: T) => number;

function toComparer<T>(key: SortKey<T>): Comparer<T> {
  const [keyFn, direction] = 'asc' in key ? [key.asc, 1] : [key.desc, -1];
  const known = new Map<T, unknown>();
  const keyOf = (item: T): unknown => {
    if (!known.has(item)) known.set(item, keyFn(item));
    return known.get(item);
  };
  return (a, b) => direction * sortKeyCompare(keyOf(a), keyOf(b));
}

function firstDifference<T>(comparers: readonly Comparer<T>[], a: T, b: T): number {
  for (const compare of comparers) {
    const difference = compare(a, b);
    if (difference) return difference;
  }
  return 0;
}
