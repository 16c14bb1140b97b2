import { getByPath } from './get-by-path';
import { groupByPath } from './group-by-path';

describe('getByPath', () => {
  const value = { a: { b: 0, c: null, d: false } };

  it.each([
    ['a.b', 0, 0],
    ['a.c', null, null],
    ['a.d', false, false],
    ['a.x', undefined, undefined],
    ['a.b.c', null, undefined],
    ['x.y.z', null, undefined],
  ])('%s', (path, found, foundOrAbsent) => {
    expect(getByPath(value, path)).toBe(found);
    expect(getByPath(value, path, true)).toBe(foundOrAbsent);
  });

  it('groups lists', () => {
    const [first, second, third] = [{ team: { id: 2 } }, { team: { id: 1 } }, { team: null }];
    expect(groupByPath([first, second, third, first], 'team.id')).toEqual({
      2: [first, first],
      1: [second],
      null: [third],
    });
  });
});
