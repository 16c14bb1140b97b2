/*
 * Checks sent form values against the fields that describe them. `fieldsOf` supplies the paths, so
 * fields of removed sub-form items don't take part. An empty value can only fail for being
 * required; a filled one goes on to `problemWith`, which stops at the first problem, so a path has
 * one message at most. An empty result means that nothing is wrong.
 */
import type { Language } from '../core/languages.ts';
import type { FieldErrors } from '../core/refusal.ts';
import { REQUIRED } from '../core/required-text.ts';
import { type FormData, fieldsOf } from './fields.ts';
import { FIELD_TYPES, type FieldItem, type Item } from './items.ts';

/** What is wrong with the sent values, by field path. Only fields in `paths` count when it is given. */
export function checkFields(
  items: readonly Item[],
  data: FormData,
  language: Language,
  paths?: readonly string[],
): FieldErrors {
  const errors: FieldErrors = {};
  for (const [path, field] of fieldsOf(items, data)) {
    if (paths && !paths.includes(path)) continue;
    // Both kinds of disabled field are skipped, even when required: the user couldn't correct
    // them.
    if (field.disabled_type || field['is_visible'] === false) continue;
    const error = isEmpty(data[path]) ? field.is_required && REQUIRED[language] : problemWith(field, data[path]);
    if (error) errors[path] = error;
  }
  return errors;
}

/**
 * 0 and false count as answers, so a required switch may be off.
 */
const isEmpty = (value: unknown): boolean =>
  value === null || value === undefined || value === '' || (Array.isArray(value) && !value.length);

const PATTERNS: Record<number, [RegExp, string]> = {
  [FIELD_TYPES.email]: [/^\S+@\S+\.\S+$/, 'This isn’t an e-mail address.'],
  [FIELD_TYPES.url]: [/^https?:\/\/\S+\.\S+$/, 'This isn’t a web address.'],
  [FIELD_TYPES.date]: [/^\d{4}-\d\d-\d\d( \d\d:\d\d:\d\d)?$/, 'This isn’t a date.'],
  [FIELD_TYPES.phone]: [/^\(\+\d{1,4}\)[\d ]{6,}$/, 'This isn’t a phone number.'],
};

function problemWith(field: FieldItem, value: unknown): string | undefined {
  const { min_length, max_length, min_int, max_int, min_decimal, max_decimal } = field.options as Record<
    string,
    number
  >;
  const [pattern, problem] = PATTERNS[field.type] ?? [];
  if (typeof value === 'string') {
    if (pattern && !pattern.test(value)) return problem;
    // A length limit of 0 counts as none, unlike the number limits below: with `min_int` 0, the
    // value -1 gets "At least 0, please."
    if (min_length && value.length < min_length) return `At least ${min_length} characters, please.`;
    if (max_length && value.length > max_length) return `At most ${max_length} characters, please.`;
  }
  if (typeof value === 'number') {
    const [from, to] = [min_int ?? min_decimal, max_int ?? max_decimal];
    if (from !== undefined && value < from) return `At least ${from}, please.`;
    if (to !== undefined && value > to) return `At most ${to}, please.`;
  }
  return undefined;
}
