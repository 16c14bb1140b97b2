import type { ColorType } from '@core/values/color-types';

type PaletteColors = Partial<Record<ColorType, { base: string; contrast: string }>>;

const STATUS_COLORS: PaletteColors = {
  success: { base: '#17A14E', contrast: '#F3FAF6' },
  warning: { base: '#EA9000', contrast: '#FEF9F2' },
  danger: { base: '#CF3C4F', contrast: '#FDF5F6' },
};

/** What the schemes of all clubs have in common: a club brings its primary, secondary and tertiary colour. */
export const COMMON_PALETTE_COLORS: Readonly<Record<'light' | 'dark', PaletteColors>> = {
  light: {
    ...STATUS_COLORS,
    dark: { base: '#404040', contrast: '#FFFFFF' },
    medium: { base: '#7f7f7f', contrast: '#FFFFFF' },
    light: { base: '#EEEEEE', contrast: '#191919' },
    basic: { base: '#FFFFFF', contrast: '#191919' },
  },
  dark: {
    ...STATUS_COLORS,
    dark: { base: '#EEEEEE', contrast: '#191919' },
    medium: { base: '#989898', contrast: '#FFFFFF' },
    light: { base: '#000000', contrast: '#FFFFFF' },
    basic: { base: '#1c1b1d', contrast: '#FFFFFF' },
  },
};
