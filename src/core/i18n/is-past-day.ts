import { isBefore } from 'date-fns/isBefore';
import { startOfToday } from 'date-fns/startOfToday';

/** For what holds through its last day, such as a licence. */
export function isPastDay(day: Date | null | undefined): boolean {
  return !!day && isBefore(day, startOfToday());
}
