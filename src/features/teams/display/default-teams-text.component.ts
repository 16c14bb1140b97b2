import { Component, computed, inject, input } from '@angular/core';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { DialogService } from '@core/platform/dialog.service';
import { LinkComponent } from '@kit/link/link.component';
import { TooltipDirective } from '@kit/tooltip/tooltip.directive';
import { TeamsApiModule } from '../api/teams-api.module';
import type { TeamBase } from '../records/team-base';
import { DefaultTeamsTableComponent } from './default-teams-table.component';

/** A member's main teams: one by its name, several by their number, which tells more. */
@Component({
  selector: 'qor-default-teams-text',
  imports: [LinkComponent, TooltipDirective, TranslocoPipe],
  template: `
    @let teams = defaultTeams() ?? [];
    @if (!teams.length) {
      <small>{{ 'modules.teams/labels.default_team_not_set.val' | transloco }}</small>
    } @else if (teams.length === 1) {
      {{ teams[0].name }}
    } @else {
      @let count = 'modules.teams/labels.teams_count_variable.val' | transloco: { count: teams.length };
      @if (isTooltipVersion()) {
        <span class="count" [qorTooltip]="names()">{{ count }}</span>
      } @else {
        <qor-link (click)="openDefaultTeamsModal(teams, $event)">{{ count }}</qor-link>
      }
    }
  `,
  styles: `
    small {
      color: var(--theme-color-medium-text);
    }

    .count {
      text-decoration: underline;
    }
  `,
})
export class DefaultTeamsTextComponent {
  private readonly dialogs = inject(DialogService);
  private readonly translations = inject(TranslocoService);

  readonly defaultTeams = input<readonly Pick<TeamBase, 'id' | 'name'>[] | null>();
  readonly isTooltipVersion = input(false);

  protected readonly names = computed(() => (this.defaultTeams() ?? []).map(({ name }) => name).join('\n'));

  protected openDefaultTeamsModal(defaultTeams: readonly Pick<TeamBase, 'id'>[], event: Event): void {
    event.stopPropagation();
    this.dialogs
      .openDialog({
        title$: this.translations.selectTranslate<string>('modules.teams/labels.default_teams.val'),
        componentData: { component: DefaultTeamsTableComponent, module: TeamsApiModule },
        componentParams: { defaultTeams },
      })
      .subscribe();
  }
}
