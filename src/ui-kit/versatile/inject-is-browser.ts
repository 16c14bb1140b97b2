import { inject } from '@angular/core';
import { VersatileComponentsConfigurationService } from './versatile-components-configuration.service';

/** To be asked while dependencies are being injected. */
export function injectIsBrowser(): boolean {
  return inject(VersatileComponentsConfigurationService).isBrowser;
}
