import { Injectable, inject } from '@angular/core';
import { type Observable, map, of, take } from 'rxjs';
import type { RequestConfiguration } from '@core/api/request-options';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { sortByOrder, withFilter, withRelations, withoutPagination } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { TeamGroupChoice, teamGroupFilterModifier } from '@data-grid/filters/team-group/team-group-choice';
import type { RelatedObjectPermission } from '@session/records/basic-object-permissions';
import type { PermissionedEntity } from '@session/records/permissioned-entity';
import { GeneralTeamsApiService } from '../api/general-teams-api.service';
import { ManagementTeamsApiService } from '../api/management-teams-api.service';
import { ManagementTrainingGroupsApiService } from '../api/management-training-groups-api.service';
import { TrainingGroupsApiService } from '../api/training-groups-api.service';
import type { Team } from '../records/team';
import type { TrainingGroup } from '../records/training-group';
import type { AdditionalSeasonChoice } from '../seasons/additional-season-choice';
import { seasonValueFilterModifier } from '../seasons/season-choice';

export interface TeamsOffer {
  seasonId: number | AdditionalSeasonChoice | null;
  teamGroupId: number | TeamGroupChoice | null;
  endpointType: 'general' | 'management';
  permission?: RelatedObjectPermission | null;
}

/** The teams, and their training groups, that the acting member may choose from. */
@Injectable()
export class OfferedTeamsService {
  private readonly generalTeams = inject(GeneralTeamsApiService);
  private readonly managementTeams = inject(ManagementTeamsApiService);
  private readonly generalTrainingGroups = inject(TrainingGroupsApiService);
  private readonly managementTrainingGroups = inject(ManagementTrainingGroupsApiService);

  getTeams(offer: TeamsOffer, request: RequestConfiguration): Observable<Team[]> {
    return this.loadTeams(offer, request).pipe(take(1), map(onlyPermitted(offer.permission)));
  }

  getTrainingGroups(offer: TeamsOffer, teamIds: readonly number[]): Observable<TrainingGroup[]> {
    if (!teamIds.length) return of([]);
    const groups$ =
      offer.endpointType === 'general'
        ? this.generalTrainingGroups.getAllByTeams(teamIds)
        : this.managementTrainingGroups.getAll(
            createDataGridOptions(withFilter('team_id', FilterOperator.IN, teamIds), withoutPagination),
          );
    return groups$.pipe(take(1), map(onlyPermitted(offer.permission)));
  }

  private loadTeams(
    { endpointType, seasonId, teamGroupId }: TeamsOffer,
    request: RequestConfiguration,
  ): Observable<Team[]> {
    if (endpointType === 'general') {
      return this.generalTeams
        .getAllByTargetSeason(seasonId, request)
        .pipe(map((teams) => teams.filter((team) => isOfTeamGroup(team, teamGroupId))));
    }
    const options = createDataGridOptions(
      teamGroupFilterModifier(teamGroupId),
      seasonValueFilterModifier(seasonId),
      sortByOrder,
      withRelations(['training_groups_count']),
      withoutPagination,
    );
    return this.managementTeams.getAll({ ...request, options });
  }
}

function isOfTeamGroup({ team_group_id }: Team, choice: TeamsOffer['teamGroupId']): boolean {
  if (!choice || choice === TeamGroupChoice.all) return true;
  return (team_group_id ?? null) === (choice === TeamGroupChoice.none ? null : choice);
}

const onlyPermitted =
  (permission: RelatedObjectPermission | null | undefined) =>
  <T extends PermissionedEntity>(records: T[]): T[] =>
    permission
      ? records.filter(({ _permissions }) => _permissions?.basic?.hasPermissionForRelatedObject(permission) === true)
      : records;
