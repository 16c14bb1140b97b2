import { InjectionToken } from '@angular/core';
import type { VersatileDefinitions } from '@kit/versatile/versatile-component-data';

/** How the elements that show mails look: 0 is the row of a message, 1 the list of its attachments. */
export const VERSATILE_MAILING_COMPONENT_DEFINITIONS = new InjectionToken<VersatileDefinitions>(
  'VERSATILE_MAILING_COMPONENT_DEFINITIONS',
);
