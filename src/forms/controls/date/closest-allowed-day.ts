import { addDays } from 'date-fns/addDays';
import { startOfDay } from 'date-fns/startOfDay';
import type { DateTest } from './is-date-enabled.pipe';

/** Ten years. Where nothing is allowed as far as that, the date stays. */
const FARTHEST = 3653;

/** The date itself, or its time on the closest day that may be chosen. */
export function closestAllowedDay(date: Date, isDisabled: DateTest | null | undefined): Date {
  for (let distance = 0; isDisabled && distance <= FARTHEST; distance++) {
    const allowed = [addDays(date, distance), addDays(date, -distance)].find((day) => !isDisabled(startOfDay(day)));
    if (allowed) return allowed;
  }
  return date;
}
