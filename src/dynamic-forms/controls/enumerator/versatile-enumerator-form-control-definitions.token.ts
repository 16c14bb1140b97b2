import { InjectionToken } from '@angular/core';
import type { VersatileDefinitions } from '@kit/versatile/versatile-component-data';

/** The select of the gateway's code lists, under the key 0. The feature that loads the lists brings it along. */
export const VERSATILE_ENUMERATOR_FORM_CONTROL_DEFINITIONS = new InjectionToken<VersatileDefinitions>(
  'VERSATILE_ENUMERATOR_FORM_CONTROL_DEFINITIONS',
);
