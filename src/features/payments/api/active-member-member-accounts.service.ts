import { Injectable, inject } from '@angular/core';
import { type Observable, combineLatest, distinctUntilChanged, map } from 'rxjs';
import type { RequestConfiguration } from '@core/api/request-options';
import { orGoOnWith } from '@core/errors/or-go-on-with';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { switchMapToEnd } from '@core/lib/switch-map-to-end';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withFilter, withRelations, withoutPagination } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { AuthService } from '@session/auth.service';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';
import type { MemberAccount } from '../records/member-account';
import type { MemberAccountAnalytics } from '../records/member-account-analytics';
import { GeneralMemberAccountsApiService } from './general-member-accounts-api.service';
import { MemberAccountsAnalyticsApiService } from './member-accounts-analytics-api.service';

const OPTIONS = createDataGridOptions(
  withRelations(['payments_summary']),
  withFilter('my_accessible', FilterOperator.EQUAL, true),
  withoutPagination,
);

/** The accounts of whoever is acting, with what is in them. Stays open and follows the member. */
@Injectable()
export class ActiveMemberMemberAccountsService {
  private readonly permissions = inject(GlobalPermissionsService);
  private readonly auth = inject(AuthService);
  private readonly accounts = inject(GeneralMemberAccountsApiService);
  private readonly analytics = inject(MemberAccountsAnalyticsApiService);

  getActiveMemberMemberAccounts(request: RequestConfiguration = {}): Observable<MemberAccount[]> {
    const canRead$ = this.permissions.canActiveMember$({
      objectReferenceType: REFERENCE_TYPE.memberAccount,
      permissionType: 'read',
    });
    return combineLatest([canRead$, this.auth.currentSession$]).pipe(
      map(([canRead, session]) => (canRead ? session?.active_member?.id : undefined)),
      distinctUntilChanged(),
      switchMapToEnd((memberId) =>
        combineLatest([
          this.accounts.getAll({ ...request, options: OPTIONS }),
          this.analytics.getAnalytics({ memberId }, QUIET_REQUEST).pipe(orGoOnWith(null)),
        ]),
      ),
      map(([accounts, analytics]) => withAnalytics(accounts, analytics)),
    );
  }
}

/** Null stands for balances that nobody knows; an account that isn't among them is empty. */
function withAnalytics(
  accounts: readonly MemberAccount[],
  analytics: readonly MemberAccountAnalytics[] | null,
): MemberAccount[] {
  return accounts.map((account) =>
    Object.assign(account, {
      member_account_analytics: analytics ? analytics.find(({ id }) => id === account.id) : null,
    }),
  );
}
