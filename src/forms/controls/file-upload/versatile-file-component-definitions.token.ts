import { InjectionToken } from '@angular/core';
import type { VersatileDefinitions } from '@kit/versatile/versatile-component-data';

/** How the file upload looks; a phone's look has the key 0. */
export const VERSATILE_FILE_COMPONENT_DEFINITIONS = new InjectionToken<VersatileDefinitions>(
  'VERSATILE_FILE_COMPONENT_DEFINITIONS',
  {
    providedIn: 'root',
    factory: () => ({
      0: () =>
        Promise.all([import('./file-upload-control.component'), import('./file-upload-control.module')]).then(
          ([{ FileUploadControlComponent }, { FileUploadControlModule }]) => ({
            component: FileUploadControlComponent,
            module: FileUploadControlModule,
          }),
        ),
    }),
  },
);
