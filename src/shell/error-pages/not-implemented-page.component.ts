import { Component } from '@angular/core';
import { ClubManagerPageIds } from '@core/pages/club-manager-pages';
import { ErrorPageComponent } from './error-page.component';
import { pageButton } from './page-button';

/** Reached from old Czech links only, hence its one language. */
@Component({
  selector: 'qor-not-implemented-page',
  imports: [ErrorPageComponent],
  template: `
    <qor-error-page
      lang="cs"
      title="Tohle v appce není"
      subTitle="Tohle v aplikaci neuděláš. Zkus to prosím ve webové verzi sekce."
      [button]="button()"
    />
  `,
})
export class NotImplementedPageComponent {
  protected readonly button = pageButton(ClubManagerPageIds.index);
}
