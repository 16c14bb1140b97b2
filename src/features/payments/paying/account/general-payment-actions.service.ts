import { Injectable, inject } from '@angular/core';
import { EMPTY, type Observable, catchError, concat, filter, map, take, tap } from 'rxjs';
import { sendsOnce } from '@core/api/sends-once';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { sortByCreatedDesc, withFilter, withoutPagination } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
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

  private readonly sendOnce = sendsOnce();
  /** Transactions that were told of: none of them stands for another attempt. */
  private readonly told = new Set<number>();

  /** `knownTransactionsCount` is how many transactions the payment had when its form was opened. */
  payPaymentWithMemberAccount(
    paymentId: number,
    wish: PayWithMemberAccount,
    knownTransactionsCount = 0,
  ): Observable<PaymentTransaction> {
    const arrived$ = this.findArrived(paymentId, wish, knownTransactionsCount);
    const send$ = this.payments.payPaymentWithMemberAccount(paymentId, wish);
    // A refusal that the user has seen ends without a value.
    return concat(this.sendOnce(paymentId, { send$, arrived$ }), arrived$.pipe(catchError(() => EMPTY))).pipe(
      take(1),
      tap((transaction) => {
        this.told.add(transaction.id);
        this.paymentActions.paymentUpdated.next(new Payment({ id: paymentId }));
        this.transactionActions.paymentTransactionCreated.next(transaction);
      }),
    );
  }

  /** The transaction of an attempt whose answer was lost; nothing when there is none. */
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
      map((all) =>
        all
          .slice(0, Math.max(0, all.length - knownCount))
          .find((one) => one.isPaidWithMemberAccounts && one.amount === amount && !this.told.has(one.id)),
      ),
      filter((arrived) => arrived !== undefined),
      tap(() => this.payments.forgetBalances()),
    );
  }
}
