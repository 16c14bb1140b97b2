import { nearestBirthday } from './nearest-birthday';

describe('nearestBirthday', () => {
  afterEach(() => void vi.useRealTimers());

  it.each([
    ['2026-12-30', '2014-01-02', '2027-01-02'],
    ['2027-01-02', '2014-12-30', '2026-12-30'],
    ['2027-05-09', '2014-05-09', '2027-05-09'],
    ['2027-02-20', '2016-02-29', '2027-03-01'],
  ])('looks across the new year: on %s, who was born on %s has it on %s', (today, birthdate, expected) => {
    vi.useFakeTimers({ now: new Date(`${today}T15:00`) });
    expect(nearestBirthday(new Date(`${birthdate}T00:00`))).toEqual(new Date(`${expected}T00:00`));
  });
});
