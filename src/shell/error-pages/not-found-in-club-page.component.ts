import { Component, inject } from '@angular/core';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { IN_CLUB_DASHBOARD_PAGES } from '@core/pages/in-club-dashboard-pages';
import { ErrorPageComponent } from './error-page.component';
import { pageButton } from './page-button';

/** A record is gone, or its link was never right. */
@Component({
  selector: 'qor-not-found-in-club-page',
  imports: [ErrorPageComponent, TranslocoPipe],
  template: `
    <qor-error-page
      illustration="wrong-path-dualtone"
      [title]="'shared.errors/labels.page_not_found.title' | transloco"
      [subTitle]="'shared.errors/labels.page_not_found.desc' | transloco"
      [button]="button()"
      [hasHeader]="true"
    />
  `,
})
export class NotFoundInClubPageComponent {
  protected readonly button = pageButton(IN_CLUB_DASHBOARD_PAGES.dashboard.id, {
    title$: inject(TranslocoService).selectTranslate('shared/actions.ok.val'),
  });
}
