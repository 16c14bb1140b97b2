import { BLACK, type RgbColor, WHITE, contrastOf, luminanceOf, mixColors } from '@core/values/rgb-color';

const READABLE = 4.5;
/** Below this a pair of colours was a mistake rather than a matter of taste. */
const RESCUABLE = 3;
const TEXT_COLORS: readonly RgbColor[] = [WHITE, [25, 25, 25], BLACK];

/** The colour itself when it can be read on all the surfaces, else the nearest darker or lighter one that can. */
export function readableOn(surfaces: readonly RgbColor[], color: RgbColor): RgbColor {
  const luminances = surfaces.map(luminanceOf);
  const lowestContrast = (candidate: RgbColor): number => {
    const luminance = luminanceOf(candidate);
    return Math.min(...luminances.map((surface) => contrastOf(luminance, surface)));
  };
  if (lowestContrast(color) >= READABLE) return color;
  const target = lowestContrast(BLACK) > lowestContrast(WHITE) ? BLACK : WHITE;
  let [tooNear, farEnough] = [0, 100];
  while (farEnough - tooNear > 1) {
    const percent = (tooNear + farEnough) / 2;
    if (lowestContrast(mixColors(color, target, percent)) >= READABLE) farEnough = percent;
    else tooNear = percent;
  }
  return mixColors(color, target, farEnough);
}

/**
 * A surface and a text on it for a pair that a club has chosen. A pair that nearly reads keeps its character, with a
 * slightly stronger surface; otherwise the surface stays and the text changes.
 */
export function readablePair(base: RgbColor, contrast: RgbColor): { surface: RgbColor; text: RgbColor } {
  const luminance = luminanceOf(base);
  const contrastTo = (other: RgbColor): number => contrastOf(luminance, luminanceOf(other));
  if (contrastTo(contrast) >= RESCUABLE) return { surface: readableOn([contrast], base), text: contrast };
  const text = TEXT_COLORS.find((candidate) => contrastTo(candidate) >= READABLE) ?? BLACK;
  return { surface: base, text };
}

/** The colour itself, or a darker one that shines no brighter than this luminance. */
export function dimmed(color: RgbColor, brightest: number): RgbColor {
  let dimmer = color;
  for (let percent = 5; luminanceOf(dimmer) > brightest; percent += 5) dimmer = mixColors(color, BLACK, percent);
  return dimmer;
}
