import { Injectable } from '@angular/core';
import { CodeListApiService } from '@core/api/code-list-api.service';
import { TeamGroup } from '../records/team-group';
import { SORTED_BY_ORDER } from './sorted-by-order';

@Injectable()
export class TeamGroupsApiService extends CodeListApiService<TeamGroup> {
  readonly endpoint = 'team-groups';
  readonly model = TeamGroup;
  override readonly defaultSorter = SORTED_BY_ORDER;
}
