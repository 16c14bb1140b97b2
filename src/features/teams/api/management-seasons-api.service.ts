import { Injectable, inject } from '@angular/core';
import { type Observable, map, switchMap, take, tap } from 'rxjs';
import { CrudApiService } from '@core/api/crud-api.service';
import { StorageProviderService } from '@core/api/storage-provider.service';
import { Season } from '../records/season';
import { GeneralTeamsApiService } from './general-teams-api.service';
import { ManagementTeamsApiService } from './management-teams-api.service';
import { SeasonsApiService } from './seasons-api.service';

export interface CopyTeamsOptions {
  team_ids: readonly number[];
  is_independent?: boolean;
  copy_players?: boolean;
  copy_organizers?: boolean;
}

@Injectable()
export class ManagementSeasonsApiService extends CrudApiService<Season> {
  readonly endpoint = 'management/seasons';
  readonly model = Season;
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;
  protected override readonly relatedEndpoints = [SeasonsApiService.endpoint];

  private readonly storages = inject(StorageProviderService);

  makeSeasonActive({ id }: Season): Observable<Season> {
    return this.change(id, undefined, (url, http) => this.httpClient.patch(url, { is_active: true }, http)).pipe(
      map((answer) => new Season(answer)),
    );
  }

  copyTeamsFromActiveSeason(targetSeasonId: number, options: CopyTeamsOptions): Observable<unknown> {
    const { team_ids, is_independent = false, copy_players = false, copy_organizers = false } = options;
    return this.buildUrl(`${targetSeasonId}/teams`).pipe(
      take(1),
      switchMap((url) => this.httpClient.post(url, { team_ids, is_independent, copy_players, copy_organizers })),
      tap(() => this.forgetTeams()),
    );
  }

  private forgetTeams(): void {
    const { endpoint, asyncStorageName, flatAsyncStorageName, defaultBoardTeamIdAsyncStorageName } =
      GeneralTeamsApiService;
    for (const changed of [ManagementTeamsApiService.endpoint, endpoint]) this.apiCache.clearEndpoint(changed);
    for (const name of [asyncStorageName, flatAsyncStorageName, defaultBoardTeamIdAsyncStorageName])
      this.storages.releaseStorage(name);
  }
}
