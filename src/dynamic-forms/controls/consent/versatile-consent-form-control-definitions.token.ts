import { InjectionToken } from '@angular/core';
import type { VersatileDefinitions } from '@kit/versatile/versatile-component-data';

/** How the consent control looks; a phone's look has the key 0. The members' part of the app brings it along. */
export const VERSATILE_CONSENT_FORM_CONTROL_DEFINITIONS = new InjectionToken<VersatileDefinitions>(
  'VERSATILE_CONSENT_FORM_CONTROL_DEFINITIONS',
);
