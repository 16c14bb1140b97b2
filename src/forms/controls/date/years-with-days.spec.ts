import type { DateTest } from './is-date-enabled.pipe';
import { yearsWithDays } from './years-with-days';

const outside =
  (from: Date, to: Date): DateTest =>
  (day) =>
    day < from || day > to;

describe('yearsWithDays', () => {
  it.each<[string, DateTest, number[]]>([
    ['a week of the next year', outside(new Date(2027, 1, 8), new Date(2027, 1, 14)), [2026, 2027]],
    ['a week of the same year', outside(new Date(2026, 1, 8), new Date(2026, 1, 14)), [2026]],
    ['days around a new year', outside(new Date(2027, 11, 20), new Date(2028, 0, 9)), [2026, 2027, 2028]],
    ['the end of the calendar', (day) => day < new Date(2299, 5, 2), [2026, 2299, 2300]],
    ['nothing', () => true, [2026]],
  ])('finds %s from a day of 2026', (_, isDisabled, expected) => {
    expect(yearsWithDays(new Date(2026, 6, 15), isDisabled)).toEqual(expected);
  });
});
