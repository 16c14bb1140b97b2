/** The colours of every palette. */
export const COLOR_TYPES = [
  'primary',
  'secondary',
  'tertiary',
  'success',
  'warning',
  'danger',
  'dark',
  'medium',
  'light',
  'basic',
] as const;

export type ColorType = (typeof COLOR_TYPES)[number];
