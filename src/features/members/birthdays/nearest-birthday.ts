import { differenceInCalendarDays } from 'date-fns/differenceInCalendarDays';

/** Last year's, this year's or the next one, whichever is closest to today. Who was born on a leap day waits for March. */
export function nearestBirthday(birthdate: Date): Date {
  const today = new Date();
  const birthdays = [-1, 0, 1].map(
    (years) => new Date(today.getFullYear() + years, birthdate.getMonth(), birthdate.getDate()),
  );
  const distance = (day: Date): number => Math.abs(differenceInCalendarDays(day, today));
  return birthdays.reduce((nearest, day) => (distance(day) < distance(nearest) ? day : nearest));
}
