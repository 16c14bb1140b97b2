import { castToDate } from './cast-to-date';

describe('castToDate', () => {
  it.each([
    ['2024-03-01', new Date(2024, 2, 1)],
    ['2024-03-01 08:05:09', new Date(2024, 2, 1, 8, 5, 9)],
    ['2024-03-01T08:05', new Date(2024, 2, 1, 8, 5)],
    ['2024-03-01T08:05:09.5Z', new Date(Date.UTC(2024, 2, 1, 8, 5, 9, 500))],
    ['2024-03-01 08:00:00+02:00', new Date(Date.UTC(2024, 2, 1, 6))],
    [0, new Date(0)],
    [new Date(5), new Date(5)],
  ])('reads %j', (value, date) => expect(castToDate(value)).toEqual(date));

  it.each([
    'x',
    '',
    '2024-02-30',
    '2024-13-01',
    '2024-00-10',
    '2024-03-01 25:00:00',
    '2024-03-01 10:60:00',
    null,
    true,
    {},
  ])('finds no date in %j', (value) => expect(castToDate(value).getTime()).toBeNaN());
});
