import { Component } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { IN_CLUB_DASHBOARD_PAGES } from '@core/pages/in-club-dashboard-pages';
import { ErrorPageComponent } from './error-page.component';
import { wayOn } from './page-button';

/** The club's gateway has failed. */
@Component({
  selector: 'qor-server-error-in-club-page',
  imports: [ErrorPageComponent, TranslocoPipe],
  template: `
    <qor-error-page
      illustration="app-server-error-dualtone"
      [title]="'shared.errors.pages/server_error.val' | transloco"
      [subTitle]="'shared.errors.pages/server_error.desc' | transloco"
      [button]="button()"
      [hasHeader]="true"
    />
  `,
})
export class ServerErrorInClubPageComponent {
  protected readonly button = wayOn(IN_CLUB_DASHBOARD_PAGES.dashboard.id);
}
