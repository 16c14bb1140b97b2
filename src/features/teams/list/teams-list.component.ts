import { AsyncPipe } from '@angular/common';
import { Component, computed, inject } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { drawnCount } from '@core/lib/drawn-count';
import { SidebarTeamsType } from '@core/records/sidebar-teams-type';
import { OverviewsCountsService } from '@features/home/new-items/overviews-counts.service';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { NoResultsComponent } from '@kit/no-results/no-results.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { AdditionalSeasonChoice } from '../seasons/additional-season-choice';
import { type SidebarTeamsGroup, SidebarTeamsService } from './sidebar-teams.service';
import { TeamRowComponent } from './team-row.component';

/** All teams of the running seasons, the own ones first. */
@Component({
  selector: 'qor-teams-list',
  imports: [AsyncPipe, ItemListComponent, LoadedComponent, NoResultsComponent, TeamRowComponent, TranslocoPipe],
  template: `
    <qor-loaded skeleton="textWithIcon" [of]="teams">
      @if (teams.value(); as teams) {
        @for (group of drawnGroups(); track $index) {
          <qor-item-list [heading]="group.title$ | async" [inlineLines]="true">
            @for (team of group.teams; track team.id) {
              <qor-team-row [team]="team" />
            }
          </qor-item-list>
        }
        @if (!teams.totalTeamsCount) {
          <qor-no-results
            illustration="no-teams-dualtone"
            [title]="'modules.teams/labels.no_teams.title' | transloco"
          />
        }
      }
    </qor-loaded>
  `,
  styles: `
    qor-item-list + qor-item-list {
      margin-top: var(--qor-space-5);
    }
  `,
})
export class TeamsListComponent {
  private readonly sidebarTeams = inject(SidebarTeamsService);
  private readonly counts = inject(OverviewsCountsService);

  protected readonly teams = keepLoaded({
    load: (request) => {
      if (request.clearCacheBeforeRequest) this.counts.refresh();
      return this.sidebarTeams.getGroupedSidebarTeamsBySeason(
        AdditionalSeasonChoice.allActiveSeasons,
        request,
        SidebarTeamsType.all,
      );
    },
  });

  private readonly drawn = drawnCount(() => this.teams.value()?.totalTeamsCount ?? 0, 2);

  /** The first teams can be opened while the others are still being drawn. */
  protected readonly drawnGroups = computed(() => {
    let left = this.drawn();
    const groups: SidebarTeamsGroup[] = [];
    for (const group of this.teams.value()?.groups ?? []) {
      if (left <= 0) break;
      groups.push({ ...group, teams: group.teams.slice(0, left) });
      left -= group.teams.length;
    }
    return groups;
  });
}
