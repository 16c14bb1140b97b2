import { InjectionToken } from '@angular/core';
import type { VersatileDefinitions } from '@kit/versatile/versatile-component-data';

/** How the elements that show members look: 0 is an author, 1 the membership card, 2 a list of members. */
export const VERSATILE_MEMBER_COMPONENT_DEFINITIONS = new InjectionToken<VersatileDefinitions>(
  'VERSATILE_MEMBER_COMPONENT_DEFINITIONS',
);
