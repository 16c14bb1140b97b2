import { Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import { dialogOpener } from '@kit/dialog/dialog-opener';
import type { Payment } from '../records/payment';

/** What has paid a payment, and what was taken off it, in dialogs over the payment's page. Both speak once they stand. */
@Injectable()
export class PaymentsModalFormsService {
  private readonly open = dialogOpener();

  openPaymentTransactionsListModal(payment: Payment, presentingElement?: HTMLElement): Observable<void> {
    return this.open({
      title: 'modules.payments/labels.transactions_history.val',
      load: () =>
        import('./payment-transactions-modal-content.component').then(
          (m) => m.PaymentTransactionsModalContentComponent,
        ),
      componentParams: { payment },
      presentingElement,
    });
  }

  openPaymentDiscountsModal(payment: Payment, presentingElement?: HTMLElement): Observable<void> {
    return this.open({
      title: 'modules.payments/labels.discounts.val',
      load: () =>
        import('./payment-discounts-modal-content.component').then((m) => m.PaymentDiscountsModalContentComponent),
      componentParams: { payment },
      presentingElement,
    });
  }
}
