import { InjectionToken } from '@angular/core';
import type { DynamicComponentSource } from '@kit/dynamic-content/dynamic-component-data';

/** How the app's value lists show the values of each type. */
export const DYNAMIC_VALUE_LIST_COMPONENTS = new InjectionToken<Readonly<Record<string, DynamicComponentSource>>>(
  'DYNAMIC_VALUE_LIST_COMPONENTS',
);
