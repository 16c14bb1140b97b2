import { Injectable, inject } from '@angular/core';
import { type Observable, defer, forkJoin, map, take } from 'rxjs';
import type { RequestConfiguration } from '@core/api/request-options';
import { orGoOnWith } from '@core/errors/or-go-on-with';
import { QUIET_REQUEST_HEADERS } from '@core/http/quiet-request';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withFilter, withRelations, withoutPagination } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { PositionsApiService } from '@features/members/api/positions-api.service';
import type { PlayerPosition } from '@features/members/records/player-position';
import { GeneralTeamsApiService } from '../api/general-teams-api.service';
import { TeamMembersApiService } from '../api/team-members-api.service';
import { TrainerRolesApiService } from '../api/trainer-roles-api.service';
import { TrainingGroupsApiService } from '../api/training-groups-api.service';
import type { Team } from '../records/team';
import type { TeamMember } from '../records/team-member';
import type { TrainerRole } from '../records/trainer-role';
import type { TrainingGroup } from '../records/training-group';

/** A team with its people, and the lists by which they are put in order. */
export interface Roster {
  team: Team;
  players: TeamMember[];
  organizers: TeamMember[];
  positions: PlayerPosition[];
  trainerRoles: TrainerRole[];
  trainingGroups: TrainingGroup[];
}

@Injectable()
export class RosterService {
  private readonly teams = inject(GeneralTeamsApiService);
  private readonly teamMembers = inject(TeamMembersApiService);
  private readonly positions = inject(PositionsApiService);
  private readonly trainerRoles = inject(TrainerRolesApiService);
  private readonly trainingGroups = inject(TrainingGroupsApiService);

  load(teamId: number, request: RequestConfiguration): Observable<Roster> {
    const options = createDataGridOptions(
      withFilter('team_id', FilterOperator.EQUAL, teamId),
      withRelations(['member']),
      withoutPagination,
    );
    return defer(() => {
      if (request.clearCacheBeforeRequest) this.trainingGroups.clearCache();
      return forkJoin({
        team: this.teams.getSingle(teamId, request),
        people: this.teamMembers.getAll({ ...request, options }).pipe(take(1)),
        // Without their positions or groups the people are still there.
        positions: this.positions.getAll().pipe(orGoOnWith([]), take(1)),
        trainerRoles: this.trainerRoles.getAll().pipe(orGoOnWith([]), take(1)),
        trainingGroups: this.trainingGroups.getAllByTeam(teamId, QUIET_REQUEST_HEADERS).pipe(orGoOnWith([]), take(1)),
      });
    }).pipe(
      map(({ people, ...lists }) => ({
        ...lists,
        players: people.filter(({ is_player }) => is_player),
        organizers: people.filter(({ is_visible, is_organizer }) => is_visible && is_organizer),
      })),
    );
  }
}
