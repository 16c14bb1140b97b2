import { Injectable } from '@angular/core';
import { type Observable, switchMap, take } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import { type RequestConfiguration, ignoreInterceptorsHeaders } from '@core/api/request-options';
import type { PagedResponse } from '@core/query/paged-response';
import { MemberAccountAnalytics } from '../records/member-account-analytics';

/** Balances change behind the app's back: every question is a request. */
@Injectable()
export class MemberAccountsAnalyticsApiService extends BaseApiService {
  readonly endpoint = 'analytics/member-accounts';

  /** Of the acting member, unless another one is named. */
  getAnalytics(
    { memberAccountId, memberId }: { memberAccountId?: number; memberId?: number } = {},
    { ignoreInterceptors }: RequestConfiguration = {},
  ): Observable<MemberAccountAnalytics[]> {
    const headers = ignoreInterceptorsHeaders(ignoreInterceptors);
    const params = {
      ...(typeof memberAccountId === 'number' && { member_account_id: String(memberAccountId) }),
      ...(typeof memberId === 'number' && { member_id: String(memberId) }),
    };
    return this.buildUrl().pipe(
      take(1),
      switchMap((url) => this.httpClient.get<PagedResponse>(url, { params, headers })),
      this.toArrayOf(MemberAccountAnalytics),
    );
  }
}
