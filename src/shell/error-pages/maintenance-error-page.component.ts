import { Component, inject } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { ClubManagerPageIds } from '@core/pages/club-manager-pages';
import { RestartService } from '@core/platform/restart.service';
import { LatestUsedUserInClubService } from '@session/storage/latest-used-user-in-club.service';
import { ErrorPageComponent } from './error-page.component';
import { wayOn } from './page-button';

/** The gateway is closed for maintenance. The next start must not open a club behind it again. */
@Component({
  selector: 'qor-maintenance-error-page',
  imports: [ErrorPageComponent, TranslocoPipe],
  template: `
    <qor-error-page
      illustration="maintenance"
      [title]="'shared.errors.pages/maintenance.val' | transloco"
      [subTitle]="'shared.errors.pages/maintenance.desc' | transloco"
      [button]="button()"
    />
  `,
})
export class MaintenanceErrorPageComponent {
  private readonly restartService = inject(RestartService);

  protected readonly button = wayOn(ClubManagerPageIds.index, {
    action: ({ absolutePath }) => this.restartService.restart(absolutePath),
  });

  constructor() {
    if (this.button()) inject(LatestUsedUserInClubService).clearLatestUsedUserInClubId().subscribe();
  }
}
