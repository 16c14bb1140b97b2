import { Injectable, inject } from '@angular/core';
import { type Observable, catchError, map, of, switchMap, take, tap, throwError } from 'rxjs';
import { isWithoutAnswer } from '@core/errors/is-without-answer';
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

/** Pays from a member account, once, and tells the rest of the app. */
@Injectable()
export class GeneralPaymentActionsService {
  private readonly payments = inject(GeneralPaymentsApiService);
  private readonly transactions = inject(GeneralPaymentTransactionsApiService);
  private readonly paymentActions = inject(PaymentActionsService);
  private readonly transactionActions = inject(TransactionActionsService);

  /** Payments whose last attempt got no answer: the gateway may have taken the money all the same. */
  private readonly doubtful = new Set<number>();

  /** `knownTransactionsCount` is how many transactions the payment had when its form was opened. */
  payPaymentWithMemberAccount(
    paymentId: number,
    wish: PayWithMemberAccount,
    knownTransactionsCount = 0,
  ): Observable<PaymentTransaction> {
    const findArrived = () => this.findArrived(paymentId, wish, knownTransactionsCount);
    const before$ = this.doubtful.has(paymentId) ? findArrived() : of(undefined);
    return before$.pipe(
      switchMap((arrived) => (arrived ? of(arrived) : this.payments.payPaymentWithMemberAccount(paymentId, wish))),
      catchError((error: unknown) => {
        if (!isWithoutAnswer(error)) return throwError(() => error);
        this.doubtful.add(paymentId);
        return findArrived().pipe(
          map((arrived) => {
            if (!arrived) throw error;
            return arrived;
          }),
          catchError(() => throwError(() => error)),
        );
      }),
      tap((transaction) => {
        this.doubtful.delete(paymentId);
        this.paymentActions.paymentUpdated.next(new Payment({ id: paymentId }));
        this.transactionActions.paymentTransactionCreated.next(transaction);
      }),
    );
  }

  /** The transaction of an attempt whose answer was lost. */
  private findArrived(
    paymentId: number,
    { amount }: PayWithMemberAccount,
    knownCount: number,
  ): Observable<PaymentTransaction | undefined> {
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
          .find((one) => one.isPaidWithMemberAccounts && one.amount === amount),
      ),
      tap((arrived) => arrived && this.payments.forgetBalances()),
    );
  }
}
