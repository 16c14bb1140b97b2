import { InjectionToken } from '@angular/core';
import type { VersatileDefinitions } from '@kit/versatile/versatile-component-data';

/** How the elements that show events look: 0 is one event. */
export const VERSATILE_EVENT_COMPONENT_DEFINITIONS = new InjectionToken<VersatileDefinitions>(
  'VERSATILE_EVENT_COMPONENT_DEFINITIONS',
);
