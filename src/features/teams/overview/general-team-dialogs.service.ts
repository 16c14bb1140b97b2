import { Injectable, NgModule } from '@angular/core';
import type { Observable } from 'rxjs';
import { dialogOpener } from '@kit/dialog/dialog-opener';
import type { Team } from '../records/team';

@Injectable()
export class GeneralTeamDialogsService {
  private readonly open = dialogOpener();

  /** Speaks once the dialog stands. */
  openTeamSettingsOverview(team: Team, presentingElement?: HTMLElement): Observable<void> {
    return this.open({
      title: 'modules.teams/general_settings.labels.general_settings.title',
      load: () =>
        import('./general-team-settings-overview.component').then((m) => m.GeneralTeamSettingsOverviewComponent),
      componentParams: { team },
      presentingElement,
    });
  }
}

@NgModule({ providers: [GeneralTeamDialogsService] })
export class GeneralTeamDialogsModule {}
