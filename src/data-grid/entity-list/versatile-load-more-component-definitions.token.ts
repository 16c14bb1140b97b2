import { InjectionToken } from '@angular/core';
import type { VersatileDefinitions } from '@kit/versatile/versatile-component-data';

export enum LoadMoreKind {
  entityList = 0,
}

/** How lists that load page after page look, by `LoadMoreKind`. */
export const VERSATILE_LOAD_MORE_COMPONENT_DEFINITIONS = new InjectionToken<VersatileDefinitions>(
  'VERSATILE_LOAD_MORE_COMPONENT_DEFINITIONS',
);
