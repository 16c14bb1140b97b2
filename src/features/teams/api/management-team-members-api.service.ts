import { Injectable } from '@angular/core';
import { type Observable, map } from 'rxjs';
import { CrudApiService } from '@core/api/crud-api.service';
import type { PagedResponse } from '@core/query/paged-response';
import { TeamMember } from '../records/team-member';

@Injectable()
export class ManagementTeamMembersApiService extends CrudApiService<TeamMember> {
  static readonly endpoint = 'management/team-members';

  readonly endpoint = ManagementTeamMembersApiService.endpoint;
  readonly model = TeamMember;
  override readonly bulkActionsKey = 'team_members';
  protected override readonly relatedEndpoints = ['members', 'team-members'];

  addTeamMembers(teamMembers: readonly TeamMember[]): Observable<TeamMember[]> {
    const body = { team_members: teamMembers.map(({ inCreateFormat }) => inCreateFormat) };
    return this.change(undefined, undefined, (url, http) => this.httpClient.post<PagedResponse>(url, body, http)).pipe(
      this.toArrayOf(TeamMember),
    );
  }

  /** Makes the team the member's main one. */
  setDefaultTeamMember(teamMemberId: number): Observable<TeamMember> {
    return this.change(teamMemberId, undefined, (url, http) =>
      this.httpClient.patch(url, { is_default: true }, http),
    ).pipe(map((answer) => new TeamMember(answer)));
  }
}
