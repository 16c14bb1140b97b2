import { InjectionToken } from '@angular/core';

export interface InternationalizationConfiguration {
  /** Offered first in forms, and not named in addresses. */
  defaultCountryId?: string;
}

export const INTERNATIONALIZATION_CONFIGURATION = new InjectionToken<InternationalizationConfiguration>(
  'INTERNATIONALIZATION_CONFIGURATION',
);
