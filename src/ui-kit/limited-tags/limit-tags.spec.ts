import { limitTags } from './limit-tags';

it.each([
  [['a', 'b'], 3, ['a', 'b']],
  [['a', 'b', 'c'], 3, ['a', 'b', 'c']],
  [['a', 'b', 'c', 'd', 'e'], 3, ['a', 'b', '+ 3']],
  [['a', 'b', 'c'], 1, ['+ 3']],
  [['a'], 1, ['a']],
])('limitTags of %j to %i gives %j', (items, count, expected) => {
  expect(limitTags(items, count)).toEqual(expected);
});
