import { deepEqual } from './deep-equal';

describe('deepEqual', () => {
  const date = new Date(0);

  it.each([
    [{ a: [1, { b: 2 }] }, { a: [1, { b: 2 }] }, true],
    [{ a: [1, 2] }, { a: [1, 3] }, false],
    [{ a: undefined }, { b: undefined }, false],
    [{ a: 1, x: { y: 1, id: 1 } }, { a: 1, x: { y: 1, id: 2 } }, true],
    [{ a: 1 }, { a: 1, id: 2 }, false],
    [date, date, true],
    [date, new Date(0), false],
    [null, {}, false],
  ])('%j and %j: %s', (a, b, areEqual) => expect(deepEqual(a, b, { excludedProps: ['id'] })).toBe(areEqual));
});
