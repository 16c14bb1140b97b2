import { Injectable, NgModule, inject } from '@angular/core';
import { type Observable, forkJoin, map, of, take } from 'rxjs';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { noModifier, withFilter, withRelations, withoutPagination } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import type { TeamMember } from '../records/team-member';
import type { TrainingGroup } from '../records/training-group';
import { TeamMembersApiService } from './team-members-api.service';
import { TrainingGroupsApiService } from './training-groups-api.service';

/** Whom an event is for: whole teams, and training groups of others. */
export interface InvitedTeams {
  team_ids?: readonly number[] | null;
  /** The invited teams together with those of the invited training groups. */
  related_team_ids?: readonly number[] | null;
  training_group_ids?: readonly number[] | null;
}

export interface TeamMembersOptions {
  /** Each with its member's record. */
  withMember?: boolean;
}

/** The team members whom an event invites. A refusal is the caller's affair: whoever may not read them still has the event. */
@Injectable()
export class RelevantTeamMembersService {
  private readonly teamMembers = inject(TeamMembersApiService);
  private readonly trainingGroups = inject(TrainingGroupsApiService);

  static filterTeamMembersInTrainingGroups(
    teamMembers: readonly TeamMember[],
    trainingGroups: readonly TrainingGroup[],
  ): TeamMember[] {
    const ids = new Set(trainingGroups.flatMap(({ team_members_ids }) => team_members_ids ?? []));
    return teamMembers.filter(({ id }) => ids.has(id));
  }

  getAllRelevantTeamMembers(event: InvitedTeams, options?: TeamMembersOptions): Observable<TeamMember[]> {
    const wholeTeams = new Set(event.team_ids);
    return forkJoin([
      this.getAllTeamMembers(event.related_team_ids ?? [], options),
      this.getInvitedTrainingGroups(event),
    ]).pipe(
      map(([teamMembers, trainingGroups]) => {
        const ofTeams = teamMembers.filter(({ team_id }) => wholeTeams.has(team_id));
        const others = teamMembers.filter(({ team_id }) => !wholeTeams.has(team_id));
        return [...ofTeams, ...RelevantTeamMembersService.filterTeamMembersInTrainingGroups(others, trainingGroups)];
      }),
    );
  }

  getAllTeamMembers(teamIds: readonly number[], { withMember }: TeamMembersOptions = {}): Observable<TeamMember[]> {
    if (!teamIds.length) return of([]);
    const options = createDataGridOptions(
      withFilter('team_id', FilterOperator.IN, teamIds),
      withMember ? withRelations(['member']) : noModifier,
      withoutPagination,
    );
    return this.teamMembers.getAll({ ...QUIET_REQUEST, options }).pipe(take(1));
  }

  private getInvitedTrainingGroups(event: InvitedTeams): Observable<TrainingGroup[]> {
    const ids = new Set(event.training_group_ids);
    const teamIds = (event.related_team_ids ?? []).filter((id) => !event.team_ids?.includes(id));
    if (!ids.size || !teamIds.length) return of([]);
    return this.trainingGroups.getAllByTeams(teamIds).pipe(map((groups) => groups.filter(({ id }) => ids.has(id))));
  }
}

@NgModule({ providers: [RelevantTeamMembersService] })
export class RelevantTeamMembersModule {}
