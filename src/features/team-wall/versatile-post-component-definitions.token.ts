import { InjectionToken } from '@angular/core';
import type { VersatileDefinitions } from '@kit/versatile/versatile-component-data';

/** 0 the card of a post, 1 the card of a draft, 2 the list of posts, 3 the search bar. */
export const VERSATILE_POST_COMPONENT_DEFINITIONS = new InjectionToken<VersatileDefinitions>(
  'VERSATILE_POST_COMPONENT_DEFINITIONS',
);
