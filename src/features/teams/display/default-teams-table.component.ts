import { Component, inject, input } from '@angular/core';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withFilter, withoutPagination } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { TableBodyDirective } from '@data-grid/table/table-templates';
import { TableComponent } from '@data-grid/table/table.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { ManagementTeamsApiService } from '../api/management-teams-api.service';
import { TeamsApiModule } from '../api/teams-api.module';
import type { ManagementTeam } from '../records/management-team';
import type { TeamBase } from '../records/team-base';
import { TeamGroupsComponent } from './team-groups.component';

/** The main teams of a member, with the units that they belong to. */
@Component({
  selector: 'qor-default-teams-table',
  imports: [LoadedComponent, TableBodyDirective, TableComponent, TeamGroupsComponent, TeamsApiModule],
  template: `
    <qor-loaded [of]="teams">
      @if (teams.value(); as teams) {
        <qor-table [data]="teams" [headCells]="headCells">
          <ng-template let-team qorTableBody [typeDef]="teamType">
            <td>{{ team.name }}</td>
            <td><qor-team-groups [teamGroupIds]="[team.team_group_id]" /></td>
          </ng-template>
        </qor-table>
      }
    </qor-loaded>
  `,
})
export class DefaultTeamsTableComponent {
  private readonly api = inject(ManagementTeamsApiService);

  readonly defaultTeams = input.required<readonly Pick<TeamBase, 'id'>[]>();

  protected readonly teamType!: ManagementTeam;
  protected readonly headCells = [
    { title: 'modules.teams/labels.team.val', isFullWidth: true },
    { title: 'modules.team_groups/labels.team_group.val' },
  ];

  protected readonly teams = keepLoaded({
    params: this.defaultTeams,
    load: (request, teams) => {
      const ids = teams.map(({ id }) => id);
      const options = createDataGridOptions(withFilter('id', FilterOperator.IN, ids), withoutPagination);
      return this.api.getAll({ ...request, options });
    },
  });
}
