import { Injectable, inject } from '@angular/core';
import { type Observable, defer, forkJoin, map, of, switchMap, take, tap, throwError } from 'rxjs';
import { CrudApiService } from '@core/api/crud-api.service';
import { StorageProviderService } from '@core/api/storage-provider.service';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import {
  type DataGridModifier,
  sortByOrder,
  withFilter,
  withRelations,
  withoutPagination,
} from '@core/query/data-grid-modifiers';
import type { DataGridOptions } from '@core/query/data-grid-options';
import { FilterOperator } from '@core/query/filter-operator';
import type { PagedResponse } from '@core/query/paged-response';
import { TeamMember } from '../records/team-member';
import { TrainingGroup } from '../records/training-group';

const RELATIONS = ['team_members_ids', 'team_members_count', 'team_members_count_detail', 'is_organizer'];

/** The training groups of teams, kept by team for a quarter of an hour. */
@Injectable()
export class TrainingGroupsApiService extends CrudApiService<TrainingGroup> {
  readonly endpoint = 'training-groups';
  readonly model = TrainingGroup;
  override readonly bulkActionsKey = 'training_groups';

  private readonly storage = inject(StorageProviderService).provideStorage<string, Observable<unknown>>(
    'generalTrainingGroupsEndpoint',
    5,
  );

  getDefaultOptions(...modifiers: readonly DataGridModifier[]): DataGridOptions {
    return createDataGridOptions(withoutPagination, sortByOrder, withRelations(RELATIONS), ...modifiers);
  }

  /** Whoever asks for the same team in the meantime waits for the same request. */
  getAllByTeam(teamId: number, ignoreInterceptors?: readonly string[]): Observable<TrainingGroup[]> {
    const options = this.getDefaultOptions(withFilter('team_id', FilterOperator.EQUAL, teamId));
    return defer(
      () =>
        this.held(teamId) ??
        this.apiCache.storeSharedAnswer({
          storage: this.storage,
          key: String(teamId),
          observable$: super.getAll({ options, ignoreInterceptors }).pipe(take(1)),
        }),
    );
  }

  /** Asks at once for all teams whose groups aren't there yet. */
  getAllByTeams(teamIds: readonly number[]): Observable<TrainingGroup[]> {
    return defer(() => {
      const held = teamIds.map((id) => this.held(id)).filter((groups$) => !!groups$);
      const missing = teamIds.filter((id) => !this.held(id));
      return forkJoin([...held, missing.length ? this.loadByTeams(missing) : of([])]);
    }).pipe(map((lists) => lists.flat()));
  }

  getTeamMembers({ id }: TrainingGroup): Observable<TeamMember[]> {
    return this.buildUrl(`${id}/team-members`).pipe(
      take(1),
      switchMap((url) => this.httpClient.get<PagedResponse>(url)),
      this.toArrayOf(TeamMember),
    );
  }

  updateTeamMembers({ id }: TrainingGroup, teamMembers: readonly unknown[]): Observable<TeamMember[]> {
    return this.change(`${id}/team-members`, undefined, (url, http) =>
      this.httpClient.put<PagedResponse>(url, { team_members: teamMembers }, http),
    ).pipe(this.toArrayOf(TeamMember));
  }

  override getSingle(): Observable<never> {
    return throwError(() => new Error('Not implemented'));
  }

  override getAll(): Observable<never> {
    return throwError(() => new Error('Not implemented'));
  }

  override getAllWithMeta(): Observable<never> {
    return throwError(() => new Error('Not implemented'));
  }

  override clearCache(): void {
    super.clearCache();
    this.storage.release();
  }

  private held(teamId: number): Observable<TrainingGroup[]> | undefined {
    return this.storage.get(String(teamId)) as Observable<TrainingGroup[]> | undefined;
  }

  /** A team without groups is asked for again the next time. */
  private loadByTeams(teamIds: readonly number[]): Observable<TrainingGroup[]> {
    const options = this.getDefaultOptions(withFilter('team_id', FilterOperator.IN, teamIds));
    return super.getAll({ ...QUIET_REQUEST, options }).pipe(
      take(1),
      tap((groups) => {
        for (const teamId of teamIds) {
          const own = groups.filter(({ team_id }) => team_id === teamId);
          if (own.length) this.storage.set(String(teamId), of(own));
        }
      }),
    );
  }
}
