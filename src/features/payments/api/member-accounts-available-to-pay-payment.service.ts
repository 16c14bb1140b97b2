import { Injectable, type OnDestroy, inject } from '@angular/core';
import { type Observable, combineLatest, map, of, throwError } from 'rxjs';
import { ApiCacheService } from '@core/api/api-cache.service';
import { StorageProviderService } from '@core/api/storage-provider.service';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { switchMapToEnd } from '@core/lib/switch-map-to-end';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withFilter, withoutPagination } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';
import { MEMBER_ACCOUNT_BALANCES } from '../member-account-endpoints';
import type { MemberAccount } from '../records/member-account';
import type { MemberAccountAnalytics } from '../records/member-account-analytics';
import { MemberAccountVisibilityType } from '../records/member-account-visibility-type';
import type { Payment } from '../records/payment';
import { GeneralMemberAccountsApiService } from './general-member-accounts-api.service';
import { ManagementMemberAccountsApiService } from './management-member-accounts-api.service';
import { MemberAccountsAnalyticsApiService } from './member-accounts-analytics-api.service';

const KEPT_MEMBERS = 5;
const KEPT_FOR = 60_000;
const VISIBLE = [MemberAccountVisibilityType.always, MemberAccountVisibilityType.whenHasTransaction];

const PAYING_OPTIONS = createDataGridOptions(
  withFilter('can_pay_payments', FilterOperator.EQUAL, true),
  withFilter('visibility_type', FilterOperator.IN, VISIBLE),
  withoutPagination,
);
const ALL_OPTIONS = createDataGridOptions(withoutPagination);

export interface AccountsToPayWithOptions {
  /** The member's own accounts; otherwise those that the club's staff see. */
  useGeneralEndpoint?: boolean;
}

/** The member accounts that hold something in a payment's currency. */
@Injectable()
export class MemberAccountsAvailableToPayPaymentService implements OnDestroy {
  private readonly permissions = inject(GlobalPermissionsService);
  private readonly generalAccounts = inject(GeneralMemberAccountsApiService);
  private readonly managementAccounts = inject(ManagementMemberAccountsApiService);
  private readonly analytics = inject(MemberAccountsAnalyticsApiService);
  private readonly apiCache = inject(ApiCacheService);
  /** Several parts of a payment's page ask for them at once. */
  private readonly balances = inject(StorageProviderService).provideStorage<string, Observable<unknown>>(
    MEMBER_ACCOUNT_BALANCES,
    KEPT_MEMBERS,
    KEPT_FOR,
  );

  /** Stays open and follows the member's rights. A failure is the caller's alone: there are other ways to pay. */
  getMemberAccountsAvailableToPayPayment(
    { member_id: memberId, currency_id: currency }: Payment,
    { useGeneralEndpoint = true }: AccountsToPayWithOptions = {},
  ): Observable<MemberAccount[]> {
    if (!memberId) {
      return throwError(() => new Error('Only payments for members can be payed via member account.'));
    }
    const loadAccounts = (): Observable<MemberAccount[]> =>
      useGeneralEndpoint
        ? this.generalAccounts.getAll({ ...QUIET_REQUEST, options: PAYING_OPTIONS })
        : this.managementAccounts.getAll({ ...QUIET_REQUEST, options: ALL_OPTIONS });
    return this.permissions
      .canActiveMember$({ objectReferenceType: REFERENCE_TYPE.memberAccount, permissionType: 'access' })
      .pipe(
        switchMapToEnd((hasAccess) =>
          hasAccess
            ? combineLatest([loadAccounts(), this.getMemberAccountsAnalytics({ memberId, useGeneralEndpoint })])
            : of([[], []] as [MemberAccount[], MemberAccountAnalytics[]]),
        ),
        map(([accounts, analytics]) =>
          accounts
            .map((account) => {
              const own = analytics.find(({ id }) => id === account.id);
              return own ? Object.assign(account, { member_account_analytics: own }) : account;
            })
            .filter((account) => (account.member_account_analytics?.state?.value ?? 0) > 0)
            .filter((account) => !!account.currency && account.currency === currency),
        ),
      );
  }

  getMemberAccountsAnalytics({
    memberId,
    useGeneralEndpoint,
  }: {
    memberId: number;
    useGeneralEndpoint: boolean;
  }): Observable<MemberAccountAnalytics[]> {
    const key = String(memberId);
    const known = this.balances.get(key) as Observable<MemberAccountAnalytics[]> | undefined;
    const observable$ = this.analytics.getAnalytics(useGeneralEndpoint ? {} : { memberId }, QUIET_REQUEST);
    return known ?? this.apiCache.storeSharedAnswer({ storage: this.balances, key, observable$ });
  }

  ngOnDestroy(): void {
    this.balances.prune();
  }
}
