import { Injectable } from '@angular/core';
import { CrudApiService } from '@core/api/crud-api.service';
import { TeamGroup } from '../records/team-group';

@Injectable()
export class ManagementTeamGroupsApiService extends CrudApiService<TeamGroup> {
  readonly endpoint = 'management/team-groups';
  readonly model = TeamGroup;
  override readonly bulkActionsKey = 'team_groups';
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;
}
