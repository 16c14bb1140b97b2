import { getByPath } from './get-by-path';

/** Lists by the text of the value at a dotted path; items without one stand under "null". */
export function groupByPath<T>(list: readonly T[], path: string): Record<string, T[]> {
  const groups: Record<string, T[]> = {};
  for (const item of list) (groups[String(getByPath(item, path) ?? null)] ??= []).push(item);
  return groups;
}
