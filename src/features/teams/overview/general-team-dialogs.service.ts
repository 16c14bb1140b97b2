import { Injectable, NgModule, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { type Observable, from, map, switchMap, take } from 'rxjs';
import { DialogService } from '@core/platform/dialog.service';
import type { Team } from '../records/team';

@Injectable()
export class GeneralTeamDialogsService {
  private readonly dialogs = inject(DialogService);
  private readonly translations = inject(TranslocoService);

  /** Speaks once the dialog stands. */
  openTeamSettingsOverview(team: Team, presentingElement?: HTMLElement): Observable<void> {
    return from(import('./general-team-settings-overview.component')).pipe(
      switchMap((m) =>
        this.dialogs.openDialog({
          title$: this.translations.selectTranslate<string>(
            'modules.teams/general_settings.labels.general_settings.title',
          ),
          componentData: { standaloneComponent: m.GeneralTeamSettingsOverviewComponent },
          componentParams: { team },
          presentingElement,
        }),
      ),
      take(1),
      map(() => undefined),
    );
  }
}

@NgModule({ providers: [GeneralTeamDialogsService] })
export class GeneralTeamDialogsModule {}
