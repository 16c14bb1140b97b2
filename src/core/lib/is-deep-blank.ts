import { isBlank } from './is-blank';

/** Blank, or a record or list that holds nothing but blank values. */
export function isDeepBlank(value: unknown): boolean {
  return typeof value === 'object' && value !== null ? Object.values(value).every(isDeepBlank) : isBlank(value);
}
