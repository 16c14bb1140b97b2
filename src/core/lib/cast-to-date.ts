import { parseISO } from 'date-fns/parseISO';

/** The gateway's usual forms, in local time: 'yyyy-MM-dd' and 'yyyy-MM-dd HH:mm:ss'. */
const USUAL = /^(\d{4})-(\d\d)-(\d\d)(?:[ T](\d\d):(\d\d):(\d\d))?$/;

/** Reads ISO 8601 texts (local time when they name no offset), dates and milliseconds; the rest gives an invalid date. */
export function castToDate(value: unknown): Date {
  if (typeof value === 'string') return parseUsual(value) ?? parseISO(value);
  return value instanceof Date || typeof value === 'number' ? new Date(value) : new Date(Number.NaN);
}

/** Several times faster than a full parser; lists of records hold little else. */
function parseUsual(text: string): Date | undefined {
  const parts = USUAL.exec(text);
  if (!parts) return undefined;
  const [year, month, day, hours, minutes, seconds] = parts.slice(1).map((part) => Number(part ?? 0));
  const date = new Date(year, month - 1, day, hours, minutes, seconds);
  const isReal = date.getMonth() === month - 1 && date.getDate() === day && year > 99 && minutes < 60 && seconds < 60;
  return isReal ? date : undefined;
}
