import { InjectionToken } from '@angular/core';
import type { VersatileDefinitions } from '@kit/versatile/versatile-component-data';

/** How the colour control looks; a phone's look has the key 0. */
export const VERSATILE_COLOR_SCHEME_FORM_CONTROL_DEFINITIONS = new InjectionToken<VersatileDefinitions>(
  'VERSATILE_COLOR_SCHEME_FORM_CONTROL_DEFINITIONS',
  {
    providedIn: 'root',
    factory: () => ({
      0: () =>
        import('./single-preset-color-control.component').then((m) => ({
          component: m.SinglePresetColorControlComponent,
        })),
    }),
  },
);
