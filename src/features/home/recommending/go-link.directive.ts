import { Directive, LOCALE_ID, computed, inject, input } from '@angular/core';
import { APP_VERSION } from '@core/environment/app-version.token';
import { buildHelpLinkUrl } from '@core/help/build-help-link-url';
import { LocationService } from '@core/platform/location.service';
import { injectIsBrowser } from '@kit/versatile/inject-is-browser';

/** Leads to one of `HELP_LINKS`. A browser follows the address by itself; on a phone the page opens over the app. */
@Directive({
  selector: 'a[qorGoLink]',
  host: {
    rel: 'noopener noreferrer',
    target: '_blank',
    '[attr.href]': 'isBrowser ? goLinkUrl() : null',
    '(click)': 'open()',
  },
})
export class GoLinkDirective {
  private readonly ref = inject(APP_VERSION).applicationName;
  private readonly languageId = inject(LOCALE_ID);
  private readonly location = inject(LocationService);

  readonly qorGoLink = input.required<string>();

  protected readonly isBrowser = injectIsBrowser();
  readonly goLinkUrl = computed(() =>
    buildHelpLinkUrl({ link: this.qorGoLink(), ref: this.ref, languageId: this.languageId }),
  );

  protected open(): void {
    if (!this.isBrowser) this.location.openLink(this.goLinkUrl(), '_blank');
  }
}
