import { COMMON_PALETTE_COLORS } from '@kit/color-scheme/common-palette-colors';
import { defaultColorScheme } from '@kit/color-scheme/default-color-scheme';
import { ColorScheme } from '@kit/records/color-scheme';

type Pair = readonly [base: string, contrast: string];
type ClubPalette = Record<'primary' | 'secondary' | 'tertiary', Pair>;

/** The colours of the demo clubs, and of a club that nobody has advised: hardly a text would be readable as given. */
export const GALLERY_COLORS = {
  default: { title: 'App', scheme: defaultColorScheme },
  riverside: {
    title: 'FC Riverside',
    scheme: clubScheme(
      { primary: ['#0B4F8A', '#FFFFFF'], secondary: ['#0E7490', '#FFFFFF'], tertiary: ['#F2B134', '#2B1D00'] },
      { primary: ['#123A5C', '#FFFFFF'], secondary: ['#4CC3D9', '#04262D'], tertiary: ['#F6C667', '#2B1D00'] },
    ),
  },
  hilltop: {
    title: 'Hilltop Athletics',
    scheme: clubScheme(
      { primary: ['#7A1F3D', '#FFFFFF'], secondary: ['#B8400E', '#FFFFFF'], tertiary: ['#2F6B4F', '#FFFFFF'] },
      { primary: ['#5A1B31', '#FFFFFF'], secondary: ['#FF9466', '#331003'], tertiary: ['#7CC9A2', '#07271A'] },
    ),
  },
  unlucky: {
    title: 'Unlucky club',
    scheme: clubScheme(
      { primary: ['#FFE94A', '#FFFFFF'], secondary: ['#F7F06D', '#FFFBD1'], tertiary: ['#C9F7C5', '#E8FFE6'] },
      { primary: ['#101030', '#2A2A4A'], secondary: ['#23233F', '#3B3B55'], tertiary: ['#3A2A10', '#55401C'] },
    ),
  },
} as const satisfies Record<string, { title: string; scheme: ColorScheme }>;

export type GalleryColors = keyof typeof GALLERY_COLORS;

function clubScheme(light: ClubPalette, dark: ClubPalette): ColorScheme {
  return new ColorScheme({
    light: { ...COMMON_PALETTE_COLORS.light, ...toColors(light) },
    dark: { ...COMMON_PALETTE_COLORS.dark, ...toColors(dark) },
  });
}

function toColors(palette: ClubPalette): Record<string, { base: string; contrast: string }> {
  return Object.fromEntries(Object.entries(palette).map(([name, [base, contrast]]) => [name, { base, contrast }]));
}
