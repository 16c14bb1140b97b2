interface Color {
  base: string;
  contrast: string;
}
type Palette = Record<string, Color>;

const color = (base: string, contrast = '#FFFFFF'): Color => ({ base, contrast });

const COMMON: Record<'light' | 'dark', Palette> = {
  light: {
    success: color('#17A14E', '#F3FAF6'),
    warning: color('#EA9000', '#FEF9F2'),
    danger: color('#CF3C4F', '#FDF5F6'),
    dark: color('#404040'),
    medium: color('#7f7f7f'),
    light: color('#EEEEEE', '#191919'),
    basic: color('#FFFFFF', '#191919'),
  },
  dark: {
    success: color('#17A14E', '#F3FAF6'),
    warning: color('#EA9000', '#FEF9F2'),
    danger: color('#CF3C4F', '#FDF5F6'),
    dark: color('#EEEEEE', '#191919'),
    medium: color('#989898'),
    light: color('#000000'),
    basic: color('#1c1b1d'),
  },
};

/** River blue with a touch of sun. */
export const RIVERSIDE_COLORS = {
  light: {
    primary: color('#0B4F8A'),
    secondary: color('#0E7490'),
    tertiary: color('#F2B134', '#2B1D00'),
    ...COMMON.light,
  },
  dark: {
    primary: color('#123A5C'),
    secondary: color('#4CC3D9', '#04262D'),
    tertiary: color('#F6C667', '#2B1D00'),
    ...COMMON.dark,
  },
};

/** The red of a cinder track over evergreen. */
export const HILLTOP_COLORS = {
  light: { primary: color('#7A1F3D'), secondary: color('#B8400E'), tertiary: color('#2F6B4F'), ...COMMON.light },
  dark: {
    primary: color('#5A1B31'),
    secondary: color('#FF9466', '#331003'),
    tertiary: color('#7CC9A2', '#07271A'),
    ...COMMON.dark,
  },
};
