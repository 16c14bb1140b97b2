import { Injectable, inject } from '@angular/core';
import { type Observable, forkJoin, map, of, take } from 'rxjs';
import type { RequestConfiguration } from '@core/api/request-options';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import {
  type DataGridModifier,
  withFilter,
  withOnlyColumns,
  withRelations,
  withSort,
  withoutPagination,
} from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { ManagementSeasonGroupsApiService } from '../api/management-season-groups-api.service';
import { ManagementSeasonsApiService } from '../api/management-seasons-api.service';
import { ManagementTeamGroupsApiService } from '../api/management-team-groups-api.service';
import { ManagementTeamsApiService } from '../api/management-teams-api.service';
import type { ManagementTeam } from '../records/management-team';
import type { Season } from '../records/season';
import type { SeasonGroup } from '../records/season-group';
import { AdditionalSeasonChoice } from '../seasons/additional-season-choice';
import { SEASON_GROUP_SELECT_FIELDS, SEASON_SELECT_FIELDS, TEAM_SELECT_FIELDS } from './team-select-options';

export interface SeasonsOfGroups {
  groups: SeasonGroup[];
  seasons: Season[];
}

export interface TeamsOfSeason {
  season: number | AdditionalSeasonChoice.noSeason;
  /** Only teams of these units, and those that belong to none. */
  teamGroupIds: readonly number[];
  modifiers: readonly DataGridModifier[];
}

/** What the club's staff may choose teams from. */
@Injectable()
export class SelectableTeamsService {
  private readonly seasonGroups = inject(ManagementSeasonGroupsApiService);
  private readonly seasons = inject(ManagementSeasonsApiService);
  private readonly teamGroups = inject(ManagementTeamGroupsApiService);
  private readonly teams = inject(ManagementTeamsApiService);

  /** Of some units of the club, or of all. */
  getSeasons(teamGroupIds: readonly number[], request: RequestConfiguration): Observable<SeasonsOfGroups> {
    const groupOptions = createDataGridOptions(
      withRelations(['seasons_count']),
      withoutPagination,
      withOnlyColumns(SEASON_GROUP_SELECT_FIELDS),
    );
    const seasonOptions = createDataGridOptions(
      withSort('range_to', 'descend'),
      withRelations(['teams_count']),
      withoutPagination,
      withOnlyColumns(SEASON_SELECT_FIELDS),
    );
    return forkJoin({
      wantedIds: this.getSeasonGroupIds(teamGroupIds),
      groups: this.seasonGroups.getAll({ ...request, options: groupOptions }).pipe(take(1)),
      seasons: this.seasons.getAll({ ...request, options: seasonOptions }).pipe(take(1)),
    }).pipe(
      map(({ wantedIds, groups, seasons }) => {
        const wanted = groups.filter(({ id }) => !wantedIds || wantedIds.includes(id));
        const ids = wanted.map(({ id }) => id);
        return { groups: wanted, seasons: seasons.filter((season) => ids.includes(season.season_group_id ?? 0)) };
      }),
    );
  }

  getTeams(
    { season, teamGroupIds, modifiers }: TeamsOfSeason,
    request: RequestConfiguration,
  ): Observable<ManagementTeam[]> {
    const options = createDataGridOptions(
      season === AdditionalSeasonChoice.noSeason
        ? withFilter('season_id', FilterOperator.EQUAL, null)
        : withFilter('season_id', FilterOperator.IN, [season]),
      withoutPagination,
      withOnlyColumns([...TEAM_SELECT_FIELDS, 'team_group_id']),
      ...modifiers,
    );
    const isWanted = ({ team_group_id }: ManagementTeam): boolean =>
      !teamGroupIds.length || !team_group_id || teamGroupIds.includes(team_group_id);
    return this.teams.getAll({ ...request, options }).pipe(
      take(1),
      map((teams) => teams.filter(isWanted)),
    );
  }

  getTeamsByIds(ids: readonly number[]): Observable<ManagementTeam[]> {
    if (!ids.length) return of([]);
    const options = createDataGridOptions(
      withFilter('id', FilterOperator.IN, ids),
      withoutPagination,
      withOnlyColumns(TEAM_SELECT_FIELDS),
    );
    return this.teams.getAll(options).pipe(take(1));
  }

  /** Null for all. */
  private getSeasonGroupIds(teamGroupIds: readonly number[]): Observable<(number | null | undefined)[] | null> {
    if (!teamGroupIds.length) return of(null);
    const options = createDataGridOptions(withFilter('id', FilterOperator.IN, teamGroupIds), withoutPagination);
    return this.teamGroups.getAll(options).pipe(
      take(1),
      map((groups) => groups.map(({ season_group_id }) => season_group_id)),
    );
  }
}
