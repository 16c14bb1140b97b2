import { InjectionToken } from '@angular/core';
import type { VersatileDefinitions } from '@kit/versatile/versatile-component-data';

/** How the icon control looks; a phone's look has the key 0. */
export const VERSATILE_REMOTE_ICONS_FORM_CONTROL_DEFINITIONS = new InjectionToken<VersatileDefinitions>(
  'VERSATILE_REMOTE_ICONS_FORM_CONTROL_DEFINITIONS',
  {
    providedIn: 'root',
    factory: () => ({
      0: () =>
        Promise.all([import('./remote-icon-control.component'), import('@kit/remote-icon/remote-icon.module')]).then(
          ([{ RemoteIconControlComponent }, { RemoteIconModule }]) => ({
            component: RemoteIconControlComponent,
            module: RemoteIconModule,
          }),
        ),
    }),
  },
);
