import { sortBy } from './sort-by';

describe('sortBy', () => {
  it('sorts the list itself', () => {
    const list = [3, 1, 2];
    expect(sortBy(list).asc((item) => item)).toBe(list);
    expect(list).toEqual([1, 2, 3]);
  });

  it.each([
    [
      [new Date(2), new Date(1)],
      [new Date(1), new Date(2)],
    ],
    [
      [true, false],
      [false, true],
    ],
    [
      ['č', 'd', 'b'],
      ['b', 'č', 'd'],
    ],
    [
      [1, undefined, 3, 5, null, 2],
      [undefined, null, 1, 2, 3, 5],
    ],
    [
      ['b', null, 'a', Number.NaN, 'c'],
      [null, Number.NaN, 'a', 'b', 'c'],
    ],
  ])('orders the keys %j', (keys, sorted) => {
    const items = keys.map((key) => ({ key }));
    const keysOf = (list: { key: unknown }[]): unknown[] => list.map(({ key }) => key);
    expect(keysOf(sortBy([...items]).asc(({ key }) => key))).toEqual(sorted);
  });

  it('tries the keys in their order, asks each once an item and keeps the rest as it was', () => {
    const age = vi.fn((item: { age: number }) => item.age);
    const items = [
      { group: 2, age: 7, id: 'a' },
      { group: 1, age: 5, id: 'b' },
      { group: 1, age: 9, id: 'c' },
      { group: 2, age: 7, id: 'd' },
      { group: 1, age: 5, id: 'e' },
    ];
    const sorted = sortBy(items).by([null, { asc: ({ group }) => group }, { desc: age }]);
    expect(sorted.map(({ id }) => id)).toEqual(['c', 'b', 'e', 'a', 'd']);
    expect(age).toHaveBeenCalledTimes(items.length);
  });

  it('leaves a list without keys alone', () => {
    expect(sortBy([2, 1]).by()).toEqual([2, 1]);
  });
});
