import { InjectionToken } from '@angular/core';
import type { DynamicContentValueComponentMapping } from './dynamic-content-value-component-mapping';

/** The app's vocabulary of data types, in the order in which it is searched. */
export const DYNAMIC_CONTENT_VALUE_COMPONENTS = new InjectionToken<readonly DynamicContentValueComponentMapping[]>(
  'DYNAMIC_CONTENT_VALUE_COMPONENTS',
);
