import { closestAllowedDay } from './closest-allowed-day';
import type { DateTest } from './is-date-enabled.pipe';

/** All that a calendar can show. */
export const YEARS: readonly number[] = Array.from({ length: 401 }, (_, index) => 1900 + index);

/** The first day of each month, and the last of the year. */
const SAMPLES = [...Array.from({ length: 12 }, (_, month) => [month, 1] as const), [11, 31] as const];

/**
 * The years in which a calendar has days to offer, and the one with which it begins. Each day of four centuries would be too
 * much to ask for: a few days within one month are found as the closest ones to the start.
 */
export function yearsWithDays(start: Date, isDisabled: DateTest): number[] {
  const known = [start, closestAllowedDay(start, isDisabled)].map((date) => date.getFullYear());
  return YEARS.filter(
    (year) => known.includes(year) || SAMPLES.some(([month, day]) => !isDisabled(new Date(year, month, day))),
  );
}
