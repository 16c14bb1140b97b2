import { ErrorHandler, Injectable, NgModule, inject } from '@angular/core';
import { type Observable, catchError, filter, map, of, switchMap, take, tap, throwError } from 'rxjs';
import { sendsOnce } from '@core/api/sends-once';
import { isWithoutAnswer } from '@core/errors/is-without-answer';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { ConfirmService } from '@core/platform/confirm.service';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withFilter, withoutPagination } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { ManagementPaymentsApiService } from '@features/payments/api/management-payments-api.service';
import { MemberAccountsAnalyticsApiService } from '@features/payments/api/member-accounts-analytics-api.service';
import { AuthService } from '@session/auth.service';
import type { BulkActionAnswer } from './bulk-actions-api.service';
import type { BulkOperationRequest } from './bulk-operation-request';
import { AddToPaymentGroupBulkOperation, CreateMemberAccountTransactionsBulkOperation } from './member-bulk-operations';
import { MembersBulkActionsApiService } from './members-bulk-actions-api.service';

const LESS_THAN_A_CENT = 0.005;

type BulkBooking = AddToPaymentGroupBulkOperation | CreateMemberAccountTransactionsBulkOperation;

export const isBooking = (request: BulkOperationRequest): request is BulkBooking =>
  request instanceof AddToPaymentGroupBulkOperation || request instanceof CreateMemberAccountTransactionsBulkOperation;

/** What the first of the members has: how many bookings, and what they come to. */
interface Holding {
  count: number;
  sum: number;
}

/**
 * Books money for many members, once. The gateway doesn't say which bookings a request has made, but all members get the
 * same: what the first of them has before and after tells whether it has arrived, and whether it has arrived twice. Where
 * that doesn't say it, because staff may not look or others have booked meanwhile, they are asked before they repeat it.
 */
@Injectable()
export class BulkBookingsService {
  private readonly api = inject(MembersBulkActionsApiService);
  private readonly accounts = inject(MemberAccountsAnalyticsApiService);
  private readonly payments = inject(ManagementPaymentsApiService);
  private readonly session$ = inject(AuthService).currentSession$;
  private readonly confirmService = inject(ConfirmService);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly sendOnce = sendsOnce();
  /** What there was before an attempt whose answer got lost; null where nobody may look. */
  private readonly doubtful = new Map<string, Holding | null>();

  book(booking: BulkBooking): Observable<BulkActionAnswer | null> {
    const wish = JSON.stringify(booking.inCreateFormat);
    return this.look(booking).pipe(
      switchMap((now) => this.confirmRepetition(booking, wish, now)),
      switchMap((before) => {
        const timesBooked$ = this.look(booking).pipe(map((now) => timesBooked(booking, before, now) ?? 0));
        return this.sendOnce<BulkActionAnswer | null>(wish, {
          send: (request) => this.api.executeAction(booking, request),
          arrived$: timesBooked$.pipe(
            filter((times) => times > 0),
            map(() => ({ ids: booking.ids })),
            tap((answer) => this.api.announce(answer)),
          ),
        }).pipe(
          tap({
            next: () => this.tellOfCopies(timesBooked$),
            error: (failure: unknown) => {
              if (isWithoutAnswer(failure)) this.doubtful.set(wish, before);
              else this.doubtful.delete(wish);
            },
            complete: () => this.doubtful.delete(wish),
          }),
        );
      }),
    );
  }

  /** Gives what the bookings are to be counted from. */
  private confirmRepetition(booking: BulkBooking, wish: string, now: Holding | null): Observable<Holding | null> {
    const before = this.doubtful.get(wish);
    if (before === undefined) return of(now);
    if (timesBooked(booking, before, now) !== null || isHarmlessTwice(booking)) return of(before);
    return this.confirmService
      .confirm({
        message: 'modules.members.bulk/repeat_unanswered.title',
        description: 'modules.members.bulk/repeat_unanswered.desc',
      })
      .pipe(map(() => now));
  }

  /** Null for staff who may book, but not look. */
  private look(booking: BulkBooking): Observable<Holding | null> {
    return this.findHolding(booking).pipe(
      catchError((failure: unknown) => (isWithoutAnswer(failure) ? throwError(() => failure) : of(null))),
    );
  }

  private findHolding({ ids: [memberId], data }: BulkBooking): Observable<Holding> {
    if ('payment_group_id' in data) {
      const options = createDataGridOptions(
        withFilter('payment_group_id', FilterOperator.EQUAL, data.payment_group_id),
        withFilter('member_id', FilterOperator.EQUAL, memberId),
        withoutPagination,
      );
      const userId = this.session$.value?.user?.id;
      return this.payments.getAll({ ...QUIET_REQUEST, options }).pipe(
        take(1),
        map((payments) => payments.filter(({ created_by_user_id: author }) => !author || author === userId)),
        map(({ length }) => ({ count: length, sum: 0 })),
      );
    }
    const memberAccountId = data.member_account_id ?? undefined;
    return this.accounts.getAnalytics({ memberAccountId, memberId }, QUIET_REQUEST).pipe(
      map((accounts) => accounts.find(({ id }) => id === memberAccountId)),
      map((account) => ({ count: account?.transactions_count ?? 0, sum: account?.state?.value ?? 0 })),
    );
  }

  private tellOfCopies(timesBooked$: Observable<number>): void {
    timesBooked$
      .pipe(
        filter((times) => times > 1),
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

const isHarmlessTwice = ({ data }: BulkBooking): boolean => 'skip_existing' in data && data.skip_existing;

/** Null when it can't be told: others have booked something else meanwhile, or nobody may look. */
function timesBooked({ data }: BulkBooking, before: Holding | null, now: Holding | null): number | null {
  if (!before || !now) return null;
  const times = now.count - before.count;
  const amount = 'payment_group_id' in data ? 0 : (data.amount?.value ?? 0) * (data.isOutcome ? -1 : 1);
  return Math.abs(now.sum - before.sum - times * amount) < LESS_THAN_A_CENT ? times : null;
}

@NgModule({ providers: [BulkBookingsService, ManagementPaymentsApiService, MemberAccountsAnalyticsApiService] })
export class BulkBookingsModule {}
