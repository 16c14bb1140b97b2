import { MaxDigitsPipe } from './max-digits.pipe';

describe('MaxDigitsPipe', () => {
  it.each([
    [99, undefined, '99'],
    [100, undefined, '99+'],
    [100, 3, '100'],
    [5000, 3, '999+'],
    ['120', undefined, '120'],
    [null, undefined, null],
  ])('turns %j with %j digits into %j', (value, digits, expected) => {
    expect(new MaxDigitsPipe().transform(value, digits)).toBe(expected);
  });
});
