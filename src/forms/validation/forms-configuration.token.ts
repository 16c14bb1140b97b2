import { InjectionToken } from '@angular/core';
import type { Observable } from 'rxjs';

export interface FormsConfiguration {
  /** Whether selects write the values of their options beside the labels. */
  showValuesPublicly$: Observable<boolean>;
}

export const FORMS_CONFIGURATION = new InjectionToken<FormsConfiguration>('FORMS_CONFIGURATION');
