import type { Filter, ListQuery } from './list-query.ts';
import { Refusal } from './refusal.ts';

/** The value under a path such as "address.city"; lists give the values of all their items. */
export function valueAt(record: unknown, path: string): unknown {
  return path.split('.').reduce<unknown>((value, key) => {
    if (Array.isArray(value)) return value.flatMap((item) => valueAt(item, key) ?? []);
    return (value as Record<string, unknown> | null | undefined)?.[key];
  }, record);
}

const isEmpty = (value: unknown): boolean =>
  value === null || value === undefined || value === '' || (Array.isArray(value) && !value.length);

/** Case and accents don't matter to somebody who searches. */
export const plain = (value: unknown): string =>
  (typeof value === 'object' ? JSON.stringify(value) : String(value ?? ''))
    .normalize('NFD')
    .replace(/\p{M}/gu, '')
    .toLowerCase();

const collator = new Intl.Collator('en');

/** Numbers by size, texts (dates among them) by alphabet; true counts as 1. */
function compare(one: unknown, other: unknown): number {
  const [a, b] = [one, other].map(Number);
  if (!isEmpty(one) && !isEmpty(other) && !Number.isNaN(a) && !Number.isNaN(b)) return a - b;
  return collator.compare(plain(one), plain(other));
}

const equals = (value: unknown, wanted: unknown): boolean =>
  isEmpty(wanted) ? isEmpty(value) : !isEmpty(value) && compare(value, wanted) === 0;

const OPERATORS: Record<string, (value: unknown, wanted: unknown) => boolean> = {
  eq: equals,
  neq: (value, wanted) => !equals(value, wanted),
  contains: (value, wanted) => plain(value).includes(plain(wanted)),
  starts_with: (value, wanted) => plain(value).startsWith(plain(wanted)),
  ends_with: (value, wanted) => plain(value).endsWith(plain(wanted)),
  gt: (value, wanted) => !isEmpty(value) && compare(value, wanted) > 0,
  gte: (value, wanted) => !isEmpty(value) && compare(value, wanted) >= 0,
  lt: (value, wanted) => !isEmpty(value) && compare(value, wanted) < 0,
  lte: (value, wanted) => !isEmpty(value) && compare(value, wanted) <= 0,
  in: (value, wanted) => [wanted].flat().some((one) => equals(value, one)),
  nin: (value, wanted) => ![wanted].flat().some((one) => equals(value, one)),
};
const NEGATIVE = new Set(['neq', 'nin']);

/** Several fields mean "any of them". Of a list, one item has to match; with "neq" and "nin" each of them. */
export function matches(record: unknown, { f, o, v }: Filter): boolean {
  const test = OPERATORS[o];
  if (!test) throw new Refusal('BadRequest', { message: `There is no filter operator "${o}".` });
  return f.some((path) => {
    const value = valueAt(record, path);
    const values = Array.isArray(value) && value.length ? (value as unknown[]) : [value];
    return NEGATIVE.has(o) ? values.every((one) => test(one, v)) : values.some((one) => test(one, v));
  });
}

export function sorted<T>(records: readonly T[], sort: readonly string[]): T[] {
  const keys = sort.map((key) => ({ path: key.replace(/^-/, ''), factor: key.startsWith('-') ? -1 : 1 }));
  return [...records].sort((one, other) => {
    for (const { path, factor } of keys) {
      const [a, b] = [valueAt(one, path), valueAt(other, path)];
      if (isEmpty(a) !== isEmpty(b)) return isEmpty(a) ? 1 : -1;
      const order = compare(a, b);
      if (order) return order * factor;
    }
    return 0;
  });
}

/** Every word has to occur somewhere in the searched fields. */
export function found(record: unknown, search: string, paths: readonly string[]): boolean {
  const text = plain(paths.map((path) => valueAt(record, path)).join(' '));
  return plain(search)
    .split(/\s+/)
    .every((word) => text.includes(word));
}

export interface Page<T> {
  data: T[];
  meta: { item_count: number; current_page: number; items_per_page: number; page_count: number };
}

export function paged<T>(records: readonly T[], { page, itemsPerPage, isPaginated }: ListQuery): Page<T> {
  const size = isPaginated ? itemsPerPage : records.length;
  const first = isPaginated ? page * size : 0;
  return {
    data: records.slice(first, first + size),
    meta: {
      item_count: records.length,
      current_page: isPaginated ? page : 0,
      items_per_page: size,
      page_count: size ? Math.ceil(records.length / size) : 0,
    },
  };
}
