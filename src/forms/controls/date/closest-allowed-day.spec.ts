/*
 * Checks which day replaces the 15th of January 2027 under several date tests, and that its time
 * survives.
 */
import { closestAllowedDay } from './closest-allowed-day';
import type { DateTest } from './is-date-enabled.pipe';

const day = (date: number): Date => new Date(2027, 0, date, 14, 30);

describe('closestAllowedDay', () => {
  // The 15th is a Friday, so the weekend test leaves it alone.
  it.each<[string, DateTest | null, Date]>([
    ['any day', null, day(15)],
    ['days until the 10th', (date) => date > new Date(2027, 0, 10), day(10)],
    ['days from the 20th', (date) => date < new Date(2027, 0, 20), day(20)],
    ['no weekends', (date) => date.getDay() % 6 === 0, day(15)],
    ['nothing', () => true, day(15)],
  ])('finds a place for the 15th where the calendar offers %s', (_, isDisabled, expected) => {
    expect(closestAllowedDay(day(15), isDisabled)).toEqual(expected);
  });
});
