import { InjectionToken } from '@angular/core';
import type { ColorScheme } from '@kit/records/color-scheme';
import { defaultColorScheme } from './default-color-scheme';

/** The scheme that is in force while no club is open, and that completes the schemes of clubs. */
export const DEFAULT_COLOR_SCHEME = new InjectionToken<ColorScheme>('DEFAULT_COLOR_SCHEME', {
  factory: () => defaultColorScheme,
});
