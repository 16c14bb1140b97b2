import type { ColorScheme } from '@kit/records/color-scheme';
import { COLOR_TYPES } from '@core/values/color-types';

/** What a scheme lacks, in words for an error report; an empty list means that it is complete. */
export function findMissingColorSchemeParts(scheme: ColorScheme): string[] {
  return (['light', 'dark'] as const).flatMap((paletteName) => {
    const palette = scheme[paletteName];
    if (!palette) return [`whole ColorPalette "${paletteName}"`];
    return COLOR_TYPES.flatMap((name) => {
      const color = palette[name];
      const place = `"${name}" ColorType in "${paletteName}" palette`;
      if (!color) return [place];
      return (['base', 'contrast'] as const)
        .filter((part) => !color[part])
        .map((part) => `"${part}" color for ${place}`);
    });
  });
}
