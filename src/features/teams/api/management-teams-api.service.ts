import { Injectable, inject } from '@angular/core';
import { type MonoTypeOperatorFunction, type Observable, map, tap } from 'rxjs';
import { CrudApiService } from '@core/api/crud-api.service';
import { ManagementTeam } from '../records/management-team';
import { GeneralTeamsApiService } from './general-teams-api.service';
import { ManagementTeamMembersApiService } from './management-team-members-api.service';
import { TeamAnalyticsService } from './team-analytics.service';

@Injectable()
export class ManagementTeamsApiService extends CrudApiService<ManagementTeam> {
  static readonly endpoint = 'management/teams';

  readonly endpoint = ManagementTeamsApiService.endpoint;
  readonly model = ManagementTeam;
  override readonly bulkActionsKey = 'teams';
  override readonly cacheEnabled = true;

  private readonly generalTeams = inject(GeneralTeamsApiService);

  updateTeamVisibility({ id, visible }: ManagementTeam): Observable<ManagementTeam> {
    return this.patch(id, { visible });
  }

  updateTeamWebVisibility({ id, web_settings }: ManagementTeam): Observable<ManagementTeam> {
    return this.patch(id, { web_settings: { show: web_settings?.show } });
  }

  protected override modificationCallbackPipe<V>(): MonoTypeOperatorFunction<V> {
    return tap(() => {
      const endpoints = [this.endpoint, TeamAnalyticsService.endpoint, ManagementTeamMembersApiService.endpoint];
      for (const endpoint of endpoints) this.apiCache.clearEndpoint(endpoint);
      this.generalTeams.clearAllCache();
    });
  }

  private patch(id: number, body: object): Observable<ManagementTeam> {
    return this.change(id, undefined, (url, http) => this.httpClient.patch(url, body, http)).pipe(
      map((answer) => new ManagementTeam(answer)),
    );
  }
}
