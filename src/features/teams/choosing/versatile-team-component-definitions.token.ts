import { InjectionToken } from '@angular/core';
import type { VersatileDefinitions } from '@kit/versatile/versatile-component-data';

/** How the elements that show teams look: 0 is the team chooser. */
export const VERSATILE_TEAM_COMPONENT_DEFINITIONS = new InjectionToken<VersatileDefinitions>(
  'VERSATILE_TEAM_COMPONENT_DEFINITIONS',
);
