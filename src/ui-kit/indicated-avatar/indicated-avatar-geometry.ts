import type { IndicatedAvatarOptions, IndicatedAvatarSize } from './indicated-avatar-options';

interface Measures {
  touch: number;
  browser: number;
  stroke: number;
  font: number;
  indicator: number;
  indicatorBorder: number;
}

/** In pixels. */
const MEASURES: Record<IndicatedAvatarSize, Measures> = {
  small: { touch: 28, browser: 24, stroke: 2, font: 10, indicator: 6, indicatorBorder: 1 },
  medium: { touch: 36, browser: 32, stroke: 3, font: 13, indicator: 10, indicatorBorder: 2 },
  large: { touch: 56, browser: 48, stroke: 4, font: 16, indicator: 14, indicatorBorder: 3 },
  extraLarge: { touch: 84, browser: 72, stroke: 6, font: 20, indicator: 24, indicatorBorder: 4 },
};

/** Where the parts of an avatar lie within its frame, and how much of the ring is drawn. */
export function indicatedAvatarGeometry({ avatar, progressBar }: IndicatedAvatarOptions, isTouch: boolean) {
  const { touch, browser, ...measures } = MEASURES[avatar.size ?? 'medium'];
  const frame = isTouch ? touch : browser;
  const contentOffset = progressBar ? measures.stroke - 1 : 0;
  const radius = (frame - measures.stroke) / 2;
  const circumference = 2 * Math.PI * radius;
  const dash = ((progressBar?.percent ?? 0) * circumference) / 100;
  return {
    ...measures,
    frame,
    contentOffset,
    contentSize: frame - 2 * contentOffset,
    radius,
    dash,
    gap: circumference - dash,
  };
}
