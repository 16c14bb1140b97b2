import { TinyColor, readability } from '@ctrl/tinycolor';

const READABLE = 4.5;
/** Below this a pair of colours was a mistake rather than a matter of taste. */
const RESCUABLE = 3;
const TEXT_COLORS = ['#ffffff', '#191919', '#000000'];

/** The colour itself when it can be read on all the surfaces, else the nearest darker or lighter one that can. */
export function readableOn(surfaces: readonly string[], color: string): string {
  if (lowestReadability(color, surfaces) >= READABLE) return color;
  const target =
    lowestReadability('#000000', surfaces) > lowestReadability('#ffffff', surfaces) ? '#000000' : '#ffffff';
  let [tooNear, farEnough] = [0, 100];
  while (farEnough - tooNear > 1) {
    const percent = (tooNear + farEnough) / 2;
    if (lowestReadability(mix(color, target, percent), surfaces) >= READABLE) farEnough = percent;
    else tooNear = percent;
  }
  return mix(color, target, farEnough);
}

/**
 * A surface and a text on it for a pair that a club has chosen. A pair that nearly reads keeps its character, with a
 * slightly stronger surface; otherwise the surface stays and the text changes.
 */
export function readablePair(base: string, contrast: string): { surface: string; text: string } {
  if (readability(base, contrast) >= RESCUABLE) return { surface: readableOn([contrast], base), text: contrast };
  const text = TEXT_COLORS.find((candidate) => readability(base, candidate) >= READABLE) ?? '#000000';
  return { surface: base, text };
}

function mix(color: string, target: string, percent: number): string {
  return new TinyColor(color).mix(target, percent).toHexString();
}

function lowestReadability(color: string, surfaces: readonly string[]): number {
  return Math.min(...surfaces.map((surface) => readability(color, surface)));
}
