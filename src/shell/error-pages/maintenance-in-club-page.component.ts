import { Component } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { ClubManagerPageIds } from '@core/pages/club-manager-pages';
import { ErrorPageComponent } from './error-page.component';
import { wayOn } from './page-button';

/** The club's gateway is closed for maintenance. */
@Component({
  selector: 'qor-maintenance-in-club-page',
  imports: [ErrorPageComponent, TranslocoPipe],
  template: `
    <qor-error-page
      illustration="app-maintenance-dualtone"
      [title]="'shared.errors.pages/maintenance.val' | transloco"
      [subTitle]="'shared.errors.pages/maintenance.desc' | transloco"
      [button]="button()"
      [hasHeader]="true"
    />
  `,
})
export class MaintenanceInClubPageComponent {
  protected readonly button = wayOn(ClubManagerPageIds.index);
}
