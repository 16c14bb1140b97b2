import { Injectable } from '@angular/core';
import { type Observable, map, switchMap, take } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import { ignoreInterceptorsHeaders } from '@core/api/request-options';
import { QUIET_REQUEST_HEADERS } from '@core/http/quiet-request';
import { OverviewCounts } from '../records/overview-counts';

export interface NewCountsOverview {
  newCounts: OverviewCounts;
  /** Unread posts by the id of their team. */
  teams: ReadonlyMap<number, number>;
}

interface TeamPosts {
  team_posts?: { team_id: number; count: number }[] | null;
}

@Injectable()
export class OverviewsApiService extends BaseApiService {
  readonly endpoint = 'overviews/new-counts';

  getNewCounts(): Observable<NewCountsOverview> {
    const headers = ignoreInterceptorsHeaders(QUIET_REQUEST_HEADERS);
    return this.buildUrl().pipe(
      take(1),
      switchMap((url) => this.get<TeamPosts | null>(url, { headers })),
      map((answer) => ({
        newCounts: new OverviewCounts(answer),
        teams: new Map((answer?.team_posts ?? []).map(({ team_id, count }) => [team_id, count])),
      })),
    );
  }
}
