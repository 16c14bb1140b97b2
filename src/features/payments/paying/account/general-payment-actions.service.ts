import { Injectable, inject } from '@angular/core';
import { EMPTY, type Observable, catchError, concat, defer, filter, mergeMap, take, tap } from 'rxjs';
import { sendsOnce } from '@core/api/sends-once';
import { tellsOfCopies } from '@core/api/tells-of-copies';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { sortByCreatedDesc, withFilter, withoutPagination } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { AuthService } from '@session/auth.service';
import { GeneralPaymentTransactionsApiService } from '../../api/general-payment-transactions-api.service';
import { GeneralPaymentsApiService } from '../../api/general-payments-api.service';
import { PaymentActionsService } from '../../payment-actions.service';
import type { PayWithMemberAccount } from '../../records/pay-with-member-account';
import { Payment } from '../../records/payment';
import type { PaymentTransaction } from '../../records/payment-transaction';

import { TransactionActionsService } from '../../transaction-actions.service';

/**
 * Pays from a member account, once, and tells the rest of the app. On a bad line the gateway may have taken the money
 * while its answer got lost, and browsers then send the same request again, which is refused. So whatever goes wrong, the
 * payment itself says whether the money has arrived.
 */
@Injectable()
export class GeneralPaymentActionsService {
  private readonly payments = inject(GeneralPaymentsApiService);
  private readonly transactions = inject(GeneralPaymentTransactionsApiService);
  private readonly paymentActions = inject(PaymentActionsService);
  private readonly transactionActions = inject(TransactionActionsService);
  private readonly auth = inject(AuthService);

  private readonly sendOnce = sendsOnce();
  private readonly tellOfCopies = tellsOfCopies({
    message: 'modules.payments/hints.taken_twice.title',
    description: 'modules.payments/hints.taken_twice.desc',
  });
  /** Transactions that were told of: none of them stands for another attempt. */
  private readonly told = new Set<number>();

  /** `knownTransactionsCount` is how many transactions the payment had when its form was opened. */
  payPaymentWithMemberAccount(
    paymentId: number,
    wish: PayWithMemberAccount,
    knownTransactionsCount = 0,
  ): Observable<PaymentTransaction> {
    const arrived$ = this.findArrived(paymentId, wish, knownTransactionsCount);
    const sent$ = this.sendOnce(paymentId, {
      send: (request) => this.payments.payPaymentWithMemberAccount(paymentId, wish, request),
      arrived$,
      handleCopies: (copies) => {
        for (const { id } of copies) this.told.add(id);
        return this.tellOfCopies();
      },
    });
    const announce = (): void => this.paymentActions.paymentUpdated.next(new Payment({ id: paymentId }));
    // A refusal that the user has seen ends without a value. Its reason may be news: the other parent has paid.
    const announceRefusal$ = defer(() => {
      announce();
      return EMPTY;
    });
    return concat(sent$, arrived$.pipe(catchError(() => EMPTY)), announceRefusal$).pipe(
      take(1),
      tap({
        next: (transaction) => {
          this.told.add(transaction.id);
          announce();
          this.transactionActions.paymentTransactionCreated.next(transaction);
        },
        error: announce,
      }),
    );
  }

  /** The transactions of attempts whose answers were lost; nothing when there are none. */
  private findArrived(
    paymentId: number,
    { amount }: PayWithMemberAccount,
    knownCount: number,
  ): Observable<PaymentTransaction> {
    const options = createDataGridOptions(
      withFilter('payment_id', FilterOperator.EQUAL, paymentId),
      withoutPagination,
      sortByCreatedDesc,
    );
    return this.transactions.getAll({ ...QUIET_REQUEST, options }).pipe(
      take(1),
      mergeMap((all) => all.slice(0, Math.max(0, all.length - knownCount))),
      filter((one) => one.isPaidWithMemberAccounts && one.amount === amount && !this.told.has(one.id)),
      // The other parent may have paid the same meanwhile.
      filter(({ created_by_user_id: author }) => !author || author === this.auth.currentSession$.value?.user?.id),
      tap(() => this.payments.forgetBalances()),
    );
  }
}
