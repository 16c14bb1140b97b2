import { Injectable } from '@angular/core';
import { ReadApiService } from '@core/api/read-api.service';
import { TeamMember } from '../records/team-member';

@Injectable()
export class TeamMembersApiService extends ReadApiService<TeamMember> {
  readonly endpoint = 'team-members';
  readonly model = TeamMember;
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;
}
