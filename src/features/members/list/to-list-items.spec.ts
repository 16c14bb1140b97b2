import { toListItems } from './to-list-items';

it.each([
  [4, [0, 1, 2, 3], undefined],
  [5, [0, 1, 2], undefined],
  [5, [0, 1, 2, 4], (model: number) => model === 4],
])('of %i members shows %j at first', (length, expected, isShown) => {
  const models = Array.from({ length }, (_, index) => index);
  const shown = toListItems(models, isShown).filter(({ isInitiallyVisible }) => isInitiallyVisible);
  expect(shown.map(({ model }) => model)).toEqual(expected);
});
