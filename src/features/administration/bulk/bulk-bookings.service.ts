import { ErrorHandler, Injectable, NgModule, inject } from '@angular/core';
import { type Observable, defer, filter, map, of, switchMap, take, tap } from 'rxjs';
import { sendsOnce } from '@core/api/sends-once';
import { isWithoutAnswer } from '@core/errors/is-without-answer';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { ConfirmService } from '@core/platform/confirm.service';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withFilter, withPagination } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { ManagementPaymentsApiService } from '@features/payments/api/management-payments-api.service';
import { MemberAccountsAnalyticsApiService } from '@features/payments/api/member-accounts-analytics-api.service';
import type { BulkActionAnswer } from './bulk-actions-api.service';
import type { BulkOperationRequest } from './bulk-operation-request';
import { AddToPaymentGroupBulkOperation, CreateMemberAccountTransactionsBulkOperation } from './member-bulk-operations';
import { MembersBulkActionsApiService } from './members-bulk-actions-api.service';

type BulkBooking = AddToPaymentGroupBulkOperation | CreateMemberAccountTransactionsBulkOperation;

export const isBooking = (request: BulkOperationRequest): request is BulkBooking =>
  request instanceof AddToPaymentGroupBulkOperation || request instanceof CreateMemberAccountTransactionsBulkOperation;

/**
 * Books money for many members, once. The gateway doesn't say which bookings a request has made, but all members get the
 * same: what the first of them has before and after tells whether it has arrived, and whether it has arrived twice.
 */
@Injectable()
export class BulkBookingsService {
  private readonly api = inject(MembersBulkActionsApiService);
  private readonly accounts = inject(MemberAccountsAnalyticsApiService);
  private readonly payments = inject(ManagementPaymentsApiService);
  private readonly confirmService = inject(ConfirmService);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly sendOnce = sendsOnce();
  /** What there was before an attempt whose answer got lost. */
  private readonly countsBefore = new Map<string, number>();

  book(booking: BulkBooking): Observable<BulkActionAnswer | null> {
    const wish = JSON.stringify(booking.inCreateFormat);
    const count$ = this.count(booking);
    return defer(() => {
      const before = this.countsBefore.get(wish);
      return before === undefined ? count$ : of(before);
    }).pipe(
      switchMap((before) =>
        this.sendOnce<BulkActionAnswer | null>(wish, {
          send: (request) => this.api.executeAction(booking, request),
          arrived$: count$.pipe(
            filter((count) => count > before),
            map(() => ({ ids: booking.ids })),
            tap((answer) => this.api.announce(answer)),
          ),
        }).pipe(
          tap({
            next: () => this.tellOfCopies(count$, before),
            error: (failure: unknown) => {
              if (isWithoutAnswer(failure)) this.countsBefore.set(wish, before);
              else this.countsBefore.delete(wish);
            },
            complete: () => this.countsBefore.delete(wish),
          }),
        ),
      ),
    );
  }

  private count({ ids: [memberId], data }: BulkBooking): Observable<number> {
    if ('payment_group_id' in data) {
      const options = createDataGridOptions(
        withFilter('payment_group_id', FilterOperator.EQUAL, data.payment_group_id),
        withFilter('member_id', FilterOperator.EQUAL, memberId),
        withPagination(0),
      );
      return this.payments.getAllWithMeta({ ...QUIET_REQUEST, options }).pipe(
        take(1),
        map(({ meta }) => meta.item_count),
      );
    }
    const memberAccountId = data.member_account_id ?? undefined;
    return this.accounts
      .getAnalytics({ memberAccountId, memberId }, QUIET_REQUEST)
      .pipe(map((accounts) => accounts.find(({ id }) => id === memberAccountId)?.transactions_count ?? 0));
  }

  private tellOfCopies(count$: Observable<number>, before: number): void {
    count$
      .pipe(
        filter((count) => count > before + 1),
        switchMap(() =>
          this.confirmService.confirmWithSingleButton({
            message: 'modules.members.bulk/booked_twice.title',
            description: 'modules.members.bulk/booked_twice.desc',
            confirmMessage: 'shared/actions.close.val',
          }),
        ),
      )
      .subscribe({ error: (error: unknown) => this.errorHandler.handleError(error) });
  }
}

@NgModule({ providers: [BulkBookingsService, ManagementPaymentsApiService, MemberAccountsAnalyticsApiService] })
export class BulkBookingsModule {}
