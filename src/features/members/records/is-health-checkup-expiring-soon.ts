import { differenceInCalendarDays } from 'date-fns/differenceInCalendarDays';

const SOON_DAYS = 30;

/** A check-up that has ended counts as well; one without an end never does. */
export function isHealthCheckupExpiringSoon(validTo: Date | null | undefined): boolean {
  return !!validTo && differenceInCalendarDays(validTo, new Date()) < SOON_DAYS;
}
