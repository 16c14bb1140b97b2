import { InjectionToken } from '@angular/core';
import type { VersatileDefinitions } from './versatile-component-data';

/** How the kit's own elements look, by `VersatileKind`. */
export const VERSATILE_COMPONENTS_DEFINITIONS = new InjectionToken<VersatileDefinitions>(
  'VERSATILE_COMPONENTS_DEFINITIONS',
);
