import { LanguageId } from '@core/i18n/language-id';
import { WrittenNumber } from './written-number';

const EVERYWHERE: [text: string, value: number | null][] = [
  ['12', 12],
  ['12,5', 12.5],
  ['12.50', 12.5],
  ['12,', 12],
  [',5', 0.5],
  ['0,125', 0.125],
  ['-3.5', -3.5],
  ['1.234,50', 1234.5],
  ['1,234.50', 1234.5],
  ['1 234,50 Kč', 1234.5],
  ['£45', 45],
  ['1O0', null],
  ['1.234.567', 1234567],
  ['12,5.', null],
  ['12.5.0', null],
  ['-', null],
  ['', null],
];

/** Who writes so, and what the others mean by it. */
const THOUSANDS: Record<string, { by: string[]; value: number }> = {
  '1,234': { by: ['en'], value: 1.234 },
  '1.234': { by: ['de', 'sl'], value: 1.234 },
};

describe('a written number', () => {
  it.each(Object.values(LanguageId))('is read for what it means: %s', (language) => {
    const numbers = new WrittenNumber(language);
    for (const [text, value] of EVERYWHERE) expect([text, numbers.read(text, 2)]).toEqual([text, value]);
    for (const [text, { by, value }] of Object.entries(THOUSANDS)) {
      expect([text, numbers.read(text, 2)]).toEqual([text, by.includes(language) ? 1234 : value]);
      expect(numbers.read(text, 3)).toBe(value);
    }
    for (const value of [1.234, 1234.5, -0.5, null]) expect(numbers.read(numbers.write(value), 2)).toBe(value);
  });
});
