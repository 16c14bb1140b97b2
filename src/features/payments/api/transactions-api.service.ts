import { Injectable } from '@angular/core';
import { type Observable, map, switchMap, take } from 'rxjs';
import { CrudApiService } from '@core/api/crud-api.service';
import { PaymentTransaction } from '../records/payment-transaction';
import { Transaction } from '../records/transaction';

/** Money that has come into the club's accounts. */
@Injectable()
export class TransactionsApiService extends CrudApiService<Transaction> {
  readonly endpoint = 'management/transactions';
  readonly model = Transaction;

  topUpMemberAccountWithTransaction(
    transactionId: number,
    paymentTransaction: PaymentTransaction,
  ): Observable<PaymentTransaction> {
    return this.buildUrl(`${transactionId}/payment-transactions`).pipe(
      take(1),
      switchMap((url) => this.httpClient.post(url, paymentTransaction.inCreateFormat)),
      map((answer) => new PaymentTransaction(answer)),
    );
  }
}
