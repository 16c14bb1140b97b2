import { isPlainRecord } from '@core/lib/is-plain-record';
import { DynamicFormFieldType } from '../field-types/dynamic-form-field-type';

/** What a report may hold of a described form: reports leave the phone. */
export function withoutPasswords(part: unknown): unknown {
  if (Array.isArray(part)) return part.map(withoutPasswords);
  if (!isPlainRecord(part)) return part;
  const isPassword = part['type'] === DynamicFormFieldType.password;
  const entries = Object.entries(part).filter(([key]) => !isPassword || key !== 'value');
  return Object.fromEntries(entries.map(([key, value]) => [key, withoutPasswords(value)]));
}
