import { Injectable, inject } from '@angular/core';
import {
  type Observable,
  catchError,
  defaultIfEmpty,
  defer,
  forkJoin,
  map,
  of,
  switchMap,
  take,
  tap,
  throwError,
} from 'rxjs';
import { dataOf } from '@core/api/base-api.service';
import { ReadApiService } from '@core/api/read-api.service';
import type { RequestConfiguration, RequestOptions } from '@core/api/request-options';
import { StorageProviderService } from '@core/api/storage-provider.service';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import {
  noModifier,
  sortByOrder,
  withFilter,
  withOnlyColumns,
  withRelations,
  withoutPagination,
} from '@core/query/data-grid-modifiers';
import type { DataGridOptions } from '@core/query/data-grid-options';
import { FilterOperator } from '@core/query/filter-operator';
import type { PagedResponse } from '@core/query/paged-response';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { Payment } from '@features/payments/records/payment';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';
import { Season } from '../records/season';
import { Team } from '../records/team';
import { TeamAttendanceOverview } from '../records/team-attendance-overview';
import { TeamBoardNotice } from '../records/team-board-notice';
import { type SeasonChoice, toSeasonIdFilterValue } from '../seasons/season-choice';

const DEFAULT_BOARD_TEAM_ID_STORAGE_KEY = 'DEFAULT_BOARD_TEAM_ID_STORAGE_KEY';

const RELATIONS = [
  'team_member',
  'team_group',
  'my_unseen_posts_count',
  'board_notice_visible',
  'board_notice_pinned',
  'is_on_team',
  'target_season_id',
  'training_groups_count',
  'running_in_not_active_season',
  'team_member_counts',
  'season',
  'evaluated_configuration',
];

/** The query is the service's own. */
type TeamsRequest = Omit<RequestConfiguration, 'options'>;

/**
 * The teams as members see them. Many screens ask for a season's teams at once, and for single ones of them: a season
 * costs one request in a quarter of an hour, for the whole app.
 */
@Injectable()
export class GeneralTeamsApiService extends ReadApiService<Team> {
  static readonly endpoint = 'teams';
  static readonly asyncStorageName = 'generalTeamsEndpointGrouped';
  static readonly flatAsyncStorageName = 'generalTeamsEndpointFlat';
  static readonly defaultBoardTeamIdAsyncStorageName = 'generalTeamsEndpointDefaultBoardTeamId';

  readonly endpoint = GeneralTeamsApiService.endpoint;
  readonly model = Team;

  private readonly permissions = inject(GlobalPermissionsService);
  private readonly storages = inject(StorageProviderService);
  private readonly seasons = this.storages.provideStorage<string, Observable<unknown>>(
    GeneralTeamsApiService.asyncStorageName,
    3,
  );
  private readonly teams = this.storages.provideStorage<number, Team>(GeneralTeamsApiService.flatAsyncStorageName);
  private readonly defaultBoard = this.storages.provideStorage<string, Observable<unknown>>(
    GeneralTeamsApiService.defaultBoardTeamIdAsyncStorageName,
  );

  getDefaultOptions(): DataGridOptions {
    return createDataGridOptions(withoutPagination, sortByOrder, withRelations(RELATIONS));
  }

  /** Nothing stands for all seasons. */
  getAllByTargetSeason(
    choice: SeasonChoice,
    { clearCacheBeforeRequest, ...requestOptions }: TeamsRequest = {},
  ): Observable<Team[]> {
    const key = String((choice instanceof Season ? choice.id : choice) || '');
    if (clearCacheBeforeRequest) {
      super.clearCache();
      this.seasons.delete(key);
    }
    const known = this.seasons.get(key) as Observable<Team[]> | undefined;
    const load = () =>
      this.createQuery(choice).pipe(switchMap((options) => super.getAll({ ...requestOptions, options })));
    return (
      known ?? this.apiCache.storeSharedAnswer({ storage: this.seasons, key, observable$: defer(load).pipe(take(1)) })
    );
  }

  /** From the lists that are there, else by a request of its own. */
  override getSingle(
    teamId: number,
    { clearCacheBeforeRequest, ...requestOptions }: TeamsRequest = {},
  ): Observable<Team> {
    return defer(() => {
      if (clearCacheBeforeRequest) this.clearCache(teamId);
      const known = this.teams.get(teamId);
      if (known) return of(known);
      const lists = this.seasons.entries().map(([, teams$]) => teamsOrNone(teams$ as Observable<Team[]>));
      return forkJoin(lists).pipe(
        map((found) => found.flat().find(({ id }) => id === teamId)),
        defaultIfEmpty(undefined),
        switchMap((team) => (team ? of(team) : this.loadSingle(teamId, requestOptions))),
      );
    });
  }

  getTeamPayments({ id }: Team, requestOptions?: RequestOptions): Observable<Payment[]> {
    const { httpOptions } = this.coerceRequestOptions(requestOptions);
    return this.buildUrl(`${id}/payments`).pipe(
      take(1),
      switchMap((url) => this.httpClient.get<PagedResponse>(url, httpOptions)),
      this.toArrayOf(Payment),
    );
  }

  /** Whether those who need not come are listed, too. */
  getTeamAttendanceOverview(
    { id }: Team,
    { allAttendants = false } = {},
    requestOptions?: RequestOptions,
  ): Observable<TeamAttendanceOverview> {
    const { httpOptions } = this.coerceRequestOptions(requestOptions);
    const path = `${id}/attendance-overviews${allAttendants ? '?all_attendants' : ''}`;
    return this.buildUrl(path).pipe(
      take(1),
      switchMap((url) => this.httpClient.get(url, httpOptions)),
      map((answer) => new TeamAttendanceOverview(answer)),
    );
  }

  /** Null where nobody has written one. */
  getTeamBoardNotice(teamId: number, requestOptions?: RequestOptions): Observable<TeamBoardNotice | null> {
    const { httpOptions } = this.coerceRequestOptions(requestOptions);
    return this.buildUrl(`${teamId}/board-notices`).pipe(
      take(1),
      switchMap((url) => this.httpClient.get<PagedResponse>(url, httpOptions)),
      map(toNotice),
    );
  }

  updateTeamBoardNotice({ id }: Team, notice: TeamBoardNotice): Observable<TeamBoardNotice | null> {
    return this.buildUrl(`${id}/board-notices`).pipe(
      take(1),
      switchMap((url) => this.httpClient.put<PagedResponse>(url, notice.inUpdateFormat)),
      map(toNotice),
      tap(() => this.clearCache(id)),
    );
  }

  /** The wall of the whole club; null where there is none. Follows the club's address. */
  getDefaultBoardTeamId(): Observable<number | null> {
    const key = DEFAULT_BOARD_TEAM_ID_STORAGE_KEY;
    const known = this.defaultBoard.get(key) as Observable<number | null> | undefined;
    const options = createDataGridOptions(
      withFilter('is_default_board', FilterOperator.EQUAL, true),
      withOnlyColumns(['id']),
    );
    const observable$ = super.getAll(options).pipe(map(([team]) => team?.id ?? null));
    return known ?? this.apiCache.storeSharedAnswer({ storage: this.defaultBoard, key, observable$ });
  }

  /**
   * The acting member has read the whole wall. The gateway may count for a moment longer, so the team is kept as it is
   * until it is read anew.
   */
  keepAsRead(team: Team): Team {
    const read = Object.assign(new Team(), team, { my_unseen_posts_count: 0 });
    this.clearCache(team.id);
    this.teams.set(team.id, read);
    return read;
  }

  override getAll(): Observable<never> {
    return throwError(() => new Error('Not implemented'));
  }

  override getAllWithMeta(): Observable<never> {
    return throwError(() => new Error('Not implemented'));
  }

  /** The lists, and the one team that is named. */
  override clearCache(teamId?: number): void {
    super.clearCache();
    this.seasons.release();
    if (teamId !== undefined) this.teams.delete(teamId);
  }

  clearAllCache(): void {
    this.clearCache();
    this.teams.release();
    this.defaultBoard.release();
  }

  private loadSingle(teamId: number, requestOptions: TeamsRequest): Observable<Team> {
    return this.createQuery().pipe(
      switchMap((options) => super.getSingle(teamId, { ...requestOptions, options })),
      take(1),
      tap((team) => this.teams.set(teamId, team)),
    );
  }

  private createQuery(choice?: SeasonChoice): Observable<DataGridOptions> {
    return this.permissions.canActiveMember$({ objectReferenceType: REFERENCE_TYPE.team, permissionType: 'read' }).pipe(
      take(1),
      map((canReadAll) => {
        const options = this.getDefaultOptions();
        const season = choice
          ? withFilter('target_season_id', FilterOperator.EQUAL, toSeasonIdFilterValue(choice))
          : noModifier;
        season(options);
        if (canReadAll) withFilter('visible', FilterOperator.EQUAL, true)(options);
        return options;
      }),
    );
  }
}

/** A list that fails is no reason not to find a team. */
function teamsOrNone(teams$: Observable<Team[]>): Observable<Team[]> {
  return teams$.pipe(
    catchError(() => of([])),
    defaultIfEmpty([]),
  );
}

function toNotice(answer: PagedResponse | null): TeamBoardNotice | null {
  const [notice] = dataOf(answer);
  return notice ? new TeamBoardNotice(notice) : null;
}
