import { InjectionToken } from '@angular/core';
import type { VersatileDefinitions } from '@kit/versatile/versatile-component-data';

/** How form controls look, by `FormControlKind`. */
export const VERSATILE_FORM_CONTROL_DEFINITIONS = new InjectionToken<VersatileDefinitions>(
  'VERSATILE_FORM_CONTROL_DEFINITIONS',
);
