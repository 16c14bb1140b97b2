import { contrastOf, luminanceOf, mixColors, parseHexColor, toHexColor } from './rgb-color';

describe('RgbColor', () => {
  it.each([
    ['#1D1d1d', '#1d1d1d'],
    ['#fa0', '#ffaa00'],
    ['fa0c', '#ffaa00'],
    ['#11223344', '#112233'],
    ['red', undefined],
    ['#12345', undefined],
    ['#fff; } body { display: none', undefined],
    [null, undefined],
  ])('reads %s as %s', (text, expected) => {
    const color = parseHexColor(text);
    expect(color && toHexColor(color)).toBe(expected);
  });

  it('mixes and measures', () => {
    expect(mixColors([0, 100, 255], [255, 0, 255], 50)).toEqual([128, 50, 255]);
    expect(contrastOf(luminanceOf([0, 0, 0]), luminanceOf([255, 255, 255]))).toBeCloseTo(21);
    expect(contrastOf(luminanceOf([118, 118, 118]), luminanceOf([255, 255, 255]))).toBeCloseTo(4.54, 2);
  });
});
