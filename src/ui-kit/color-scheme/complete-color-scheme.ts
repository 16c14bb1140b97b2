import { ColorScheme } from '@kit/records/color-scheme';
import type { ColorPalette } from '@kit/records/color-palette';
import type { ThemeColor } from '@kit/records/theme-color';
import { COLOR_TYPES } from '@core/values/color-types';

/** A new scheme in which everything that `scheme` lacks comes from the same place of `fallback`. */
export function completeColorScheme(scheme: ColorScheme, fallback: ColorScheme): ColorScheme {
  return new ColorScheme({
    light: completePalette(scheme.light, fallback.light),
    dark: completePalette(scheme.dark, fallback.dark),
  });
}

function completePalette(palette?: ColorPalette | null, fallback?: ColorPalette | null): Record<string, unknown> {
  return Object.fromEntries(COLOR_TYPES.map((name) => [name, completeColor(palette?.[name], fallback?.[name])]));
}

function completeColor(color?: ThemeColor | null, fallback?: ThemeColor | null): Record<string, unknown> {
  return { base: color?.base || fallback?.base, contrast: color?.contrast || fallback?.contrast };
}
