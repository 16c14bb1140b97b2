/*
 * Compares the configured mode once, when the service is created, and offers the result as two
 * flags that stay as they are.
 */
import { Injectable, inject } from '@angular/core';
import { VERSATILE_COMPONENTS_CONFIGURATION, VersatileMode } from './versatile-components-configuration.token';

/** Which look the app wears. */
@Injectable()
export class VersatileComponentsConfigurationService {
  private readonly configuration = inject(VERSATILE_COMPONENTS_CONFIGURATION);

  readonly isBrowser = this.configuration.mode === VersatileMode.browser;
  readonly isTouch = this.configuration.mode === VersatileMode.touch;
}
