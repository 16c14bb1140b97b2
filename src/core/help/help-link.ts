import { LOCALE_ID, inject } from '@angular/core';
import { APP_VERSION } from '@core/environment/app-version.token';
import { buildHelpLinkUrl } from './build-help-link-url';

/** The address of a help page in the user's language. To be asked while dependencies are being injected. */
export function helpLink(link: string): string {
  return buildHelpLinkUrl({ link, ref: inject(APP_VERSION).applicationName, languageId: inject(LOCALE_ID) });
}
