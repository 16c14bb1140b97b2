import { Component } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { IN_CLUB_DASHBOARD_PAGES } from '@core/pages/in-club-dashboard-pages';
import { ErrorPageComponent } from './error-page.component';
import { pageButton } from './page-button';

/** The address belongs to the web version. */
@Component({
  selector: 'qor-not-implemented-in-club-page',
  imports: [ErrorPageComponent, TranslocoPipe],
  template: `
    <qor-error-page
      [title]="'tarnfold_member_app/hints.not_available_in_app.title' | transloco"
      [subTitle]="'tarnfold_member_app/hints.not_available_in_app.desc' | transloco"
      [button]="button()"
    />
  `,
})
export class NotImplementedInClubPageComponent {
  protected readonly button = pageButton(IN_CLUB_DASHBOARD_PAGES.dashboard.id);
}
