import { isDeepBlank } from './is-deep-blank';

describe('isDeepBlank', () => {
  it.each([
    [{ a: null, b: '', c: [], d: { e: undefined } }, true],
    [new Date(), true],
    [{ a: 0 }, false],
    [[false], false],
  ])('%j: %s', (value, isBlank) => expect(isDeepBlank(value)).toBe(isBlank));
});
