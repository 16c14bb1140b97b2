import { LanguageId } from '@core/i18n/language-id';
import { WrittenNumber } from './written-number';

/** As it is read in a field for amounts. Everybody writes as he likes, whatever language the app speaks. */
const AMOUNTS: [text: string, value: number | null][] = [
  ['12', 12],
  ['12,5', 12.5],
  ['12.50', 12.5],
  ['12,', 12],
  [',5', 0.5],
  ['0,125', 0.125],
  ['-3.5', -3.5],
  ['−3,5', -3.5],
  ['2500', 2500],
  ['2.500', 2500],
  ['2,500', 2500],
  ['2 500', 2500],
  ['2\u00a0500', 2500],
  ['2\u202f500,50', 2500.5],
  ["2'500.50", 2500.5],
  ['2.500,50', 2500.5],
  ['2,500.50', 2500.5],
  ['1.234.567', 1234567],
  ['-1.234', -1234],
  ['£45', 45],
  ['-£45', -45],
  ['12€50', NaN],
  ['2 500,50 Kč', 2500.5],
  ['2.500,50 €', 2500.5],
  ['2500 zł', 2500],
  ['2500 руб.', 2500],
  ['CHF 50', 50],
  ['EUR\u00a045,00', 45],
  ["Fr. 1'250.50", 1250.5],
  ['1500,-', 1500],
  ['1.500,– Kč', 1500],
  ['', null],
  [' ', null],
  ['20-25', NaN],
  ['20 25', NaN],
  ['1O0', NaN],
  ['about ten', NaN],
  ['minus 10', NaN],
  ['1.234.50', NaN],
  ['12,5.', NaN],
  ['12.5.0', NaN],
  ['-', NaN],
  [',', NaN],
];

describe('a written number', () => {
  it.each(Object.values(LanguageId))('is read for what it means: %s', (language) => {
    const numbers = new WrittenNumber(language);
    for (const [text, value] of AMOUNTS) expect([text, numbers.read(text, 2)]).toEqual([text, value]);
    const [few, many] = [1.234, 1234].map((value) => value.toLocaleString(language));
    expect([numbers.read(few, 3), numbers.read(many, 0)]).toEqual([1.234, 1234]);
  });

  it.each(Object.values(LanguageId))('is read as it was written: %s', (language) => {
    const numbers = new WrittenNumber(language);
    for (const places of [0, 2, 3])
      for (const value of [1.234, 1234, 1234.5, 1234.567, -0.5, null])
        expect(numbers.read(numbers.write(value, places), places)).toBe(value);
  });

  it.each([
    ['2.500', '2500'],
    ['2 500,50 Kč', '2500,50'],
    ['12.50', '12.50'],
    ['20-25', '20-25'],
    ['', ''],
  ])('shows what is understood: %s is %s', (text, clear) => {
    expect(new WrittenNumber('cs').clarify(text, 2)).toBe(clear);
  });
});
