import { Injectable, type OnDestroy } from '@angular/core';
import { Subject, merge } from 'rxjs';
import type { PaymentTransaction } from './records/payment-transaction';
import type { Transaction } from './records/transaction';

/** Tells what happens to the money that pays payments. */
@Injectable({ providedIn: 'root' })
export class TransactionActionsService implements OnDestroy {
  readonly transactionCreated = new Subject<Transaction>();
  readonly transactionUpdated = new Subject<Transaction>();
  readonly transactionDeleted = new Subject<Transaction>();
  readonly transactionIndividualAccountingChanged = new Subject<Transaction>();
  readonly transactionForPaymentCreated = new Subject<Transaction>();
  readonly paymentTransactionCreated = new Subject<PaymentTransaction>();
  readonly paymentTransactionDeleted = new Subject<PaymentTransaction>();

  readonly allUndestructiveTransactionsActions$ = merge(
    this.transactionCreated,
    this.transactionUpdated,
    this.transactionIndividualAccountingChanged,
  );
  readonly allTransactionsActions$ = merge(this.allUndestructiveTransactionsActions$, this.transactionDeleted);
  readonly majorPaymentTransactionsActions$ = merge(this.paymentTransactionCreated, this.paymentTransactionDeleted);

  ngOnDestroy(): void {
    this.transactionCreated.complete();
    this.transactionUpdated.complete();
    this.transactionDeleted.complete();
    this.transactionIndividualAccountingChanged.complete();
    this.transactionForPaymentCreated.complete();
    this.paymentTransactionCreated.complete();
    this.paymentTransactionDeleted.complete();
  }
}
