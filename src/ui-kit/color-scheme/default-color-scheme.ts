import { ColorScheme } from '@kit/records/color-scheme';
import { COMMON_PALETTE_COLORS } from './common-palette-colors';

/** The colours of the app itself, outside of any club. */
export const defaultColorScheme = new ColorScheme({
  light: {
    ...COMMON_PALETTE_COLORS.light,
    primary: { base: '#1d1d1d', contrast: '#ffffff' },
    secondary: { base: '#e94938', contrast: '#ffffff' },
    tertiary: { base: '#fbdbd7', contrast: '#170706' },
  },
  dark: {
    ...COMMON_PALETTE_COLORS.dark,
    primary: { base: '#1d1d1d', contrast: '#ffffff' },
    secondary: { base: '#e6493a', contrast: '#ffffff' },
    tertiary: { base: '#fbdbd7', contrast: '#170706' },
  },
});
