import { DOCUMENT, ErrorHandler, type Injector, LOCALE_ID } from '@angular/core';
import { type Observable, defer, from, of, switchMap, take, timeout } from 'rxjs';
import { reportFailure } from '@core/errors/report-failure';
import { LocationService } from '@core/platform/location.service';
import { CaptchaHintComponent } from './captcha-hint.component';
import { DYNAMIC_FORMS_MODULE_CONFIGURATION } from './dynamic-forms-module-configuration.token';
import type { CaptchaProvider } from './initialized-captcha';
import { type CaptchaService, loadCaptchaService } from './load-captcha-service';

/** Milliseconds. A form that can't be protected is sent without a token. */
const PATIENCE = 10_000;

/** Watches in the background, and asks for a token when the form is sent. */
export const createGoogleRecaptchaV3: CaptchaProvider = (injector) => {
  const { googleRecaptchaV3Key: siteKey = '', captchaScriptUrl = '' } =
    injector.get(DYNAMIC_FORMS_MODULE_CONFIGURATION, null) ?? {};
  const errorHandler = injector.get(ErrorHandler);
  const location = injector.get(LocationService);
  const service = loadCaptchaService(injector.get(DOCUMENT), addressOf(injector, captchaScriptUrl, siteKey));
  // Heard when a token is asked for; until then nobody waits.
  service.catch(() => undefined);

  const askForToken = (action: string): Observable<string> =>
    from(service).pipe(switchMap((client: CaptchaService) => defer(() => client.execute(siteKey, { action }))));

  return {
    formAddonComponent: CaptchaHintComponent,
    execute: (action) =>
      askForToken(action).pipe(timeout(PATIENCE), take(1), reportFailure(errorHandler, of(undefined))),
    onDestroy: ({ dangerouslyPreventPageReload } = {}) => {
      // The service goes on watching the page until it is gone.
      if (dangerouslyPreventPageReload !== true) location.reloadPage();
    },
  };
};

function addressOf(injector: Injector, scriptUrl: string, siteKey: string): string {
  return `${scriptUrl}?${new URLSearchParams({ render: siteKey, hl: injector.get(LOCALE_ID) })}`;
}
