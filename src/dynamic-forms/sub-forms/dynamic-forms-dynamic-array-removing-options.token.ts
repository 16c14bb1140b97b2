import { InjectionToken } from '@angular/core';
import type { DynamicFormsDynamicArrayOptions } from './dynamic-forms-dynamic-array-options';

/** Every sub-form offers its own to the remove buttons of its items. */
export const DYNAMIC_FORMS_DYNAMIC_ARRAY_REMOVING_OPTIONS = new InjectionToken<DynamicFormsDynamicArrayOptions>(
  'DYNAMIC_FORMS_DYNAMIC_ARRAY_REMOVING_OPTIONS',
);
