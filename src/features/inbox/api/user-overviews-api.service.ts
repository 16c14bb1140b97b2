import { Injectable } from '@angular/core';
import { type Observable, map, switchMap, take } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import { ignoreInterceptorsHeaders } from '@core/api/request-options';
import { QUIET_REQUEST_HEADERS } from '@core/http/quiet-request';
import { UserOverview } from '../records/user-overview';

@Injectable()
export class UserOverviewsApiService extends BaseApiService {
  override readonly endpoint = 'overviews';

  getUserOverview(): Observable<UserOverview> {
    return this.buildUrl('user').pipe(
      take(1),
      switchMap((url) => this.get(url)),
      map((answer) => new UserOverview(answer)),
    );
  }

  /** Asked for in the background: a failure must not take the user away from their page. */
  getUserUnreadNotificationOverview(): Observable<UserOverview> {
    const headers = ignoreInterceptorsHeaders(QUIET_REQUEST_HEADERS);
    const params = { only: 'total_notifications,notifications,member_notifications' };
    return this.buildUrl('new-counts').pipe(
      take(1),
      switchMap((url) => this.get(url, { headers, params })),
      map((answer) => new UserOverview(answer)),
    );
  }
}
