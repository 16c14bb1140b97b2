import { cropRatio, isCropSizeRight } from './crop-size';

describe('the size of a crop', () => {
  const profile = { minWidth: 300, minHeight: 300 };

  it.each([
    [{ x1: 10, y1: 0, x2: 310, y2: 300 }, profile, true],
    [{ x1: 10, y1: 0, x2: 309, y2: 300 }, profile, false],
    [{ x1: 0, y1: 0, x2: 900, y2: 100 }, { maxWidth: 800 }, false],
    [{ x1: 0, y1: 0, x2: 1, y2: 1 }, {}, true],
  ])('%j within %j: %s', (crop, limits, expected) => {
    expect(isCropSizeRight(crop, limits)).toBe(expected);
  });

  it.each([
    [profile, 1],
    [{ ...profile, maxWidth: 1600, maxHeight: 900 }, 16 / 9],
    [{ minWidth: 300 }, undefined],
  ])('%j has the ratio %s', (limits, expected) => {
    expect(cropRatio(limits)).toBe(expected);
  });
});
