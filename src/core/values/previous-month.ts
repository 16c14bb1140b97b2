import { endOfMonth } from 'date-fns/endOfMonth';
import { startOfDay } from 'date-fns/startOfDay';
import { startOfMonth } from 'date-fns/startOfMonth';
import { subMonths } from 'date-fns/subMonths';

/** From its first day to its last one. */
export function previousMonth(now = new Date()): { from: Date; to: Date } {
  const month = subMonths(now, 1);
  return { from: startOfMonth(month), to: startOfDay(endOfMonth(month)) };
}
