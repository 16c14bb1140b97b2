import { parseISO } from 'date-fns/parseISO';

/** The gateway's usual forms, in local time: 'yyyy-MM-dd' and 'yyyy-MM-dd HH:mm:ss'. */
const USUAL = /^\d{4}-\d\d-\d\d(?:[ T]\d\d:\d\d:\d\d)?$/;

/** Reads ISO 8601 texts (local time when they name no offset), dates and milliseconds; the rest gives an invalid date. */
export function castToDate(value: unknown): Date {
  if (typeof value === 'string') return parseUsual(value) ?? parseISO(value);
  return value instanceof Date || typeof value === 'number' ? new Date(value) : new Date(Number.NaN);
}

/** Several times faster than a full parser; lists of records hold little else. */
function parseUsual(text: string): Date | undefined {
  if (!USUAL.test(text)) return undefined;
  const [year, month, day] = [digits(text, 0) * 100 + digits(text, 2), digits(text, 5), digits(text, 8)];
  const [hours, minutes, seconds] =
    text.length > 10 ? [digits(text, 11), digits(text, 14), digits(text, 17)] : [0, 0, 0];
  const date = new Date(year, month - 1, day, hours, minutes, seconds);
  const isReal = date.getDate() === day && month > 0 && month < 13 && minutes < 60 && seconds < 60 && year > 99;
  return isReal ? date : undefined;
}

/** The two digits at a place of the text. */
function digits(text: string, start: number): number {
  return text.charCodeAt(start) * 10 + text.charCodeAt(start + 1) - 528;
}
