import { inject } from '@angular/core';
import { type Observable, merge } from 'rxjs';
import { PaymentActionsService } from '../payment-actions.service';
import { TransactionActionsService } from '../transaction-actions.service';

/** Speaks when something was paid from an account, or is to be paid into one. To be called where `inject` works. */
export function accountChanges(): Observable<unknown> {
  return merge(
    inject(PaymentActionsService).paymentUpdated,
    inject(TransactionActionsService).paymentTransactionCreated,
  );
}
