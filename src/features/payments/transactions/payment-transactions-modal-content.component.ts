import { Component, input } from '@angular/core';
import type { Payment } from '../records/payment';
import { PaymentTransactionsListComponent } from './payment-transactions-list.component';

/** The body of the dialog with all that has paid a payment. */
@Component({
  selector: 'qor-payment-transactions-modal-content',
  imports: [PaymentTransactionsListComponent],
  template: `<qor-payment-transactions-list [payment]="payment()" />`,
  styles: `
    :host {
      display: block;
      padding: var(--qor-space-4);
    }
  `,
})
export class PaymentTransactionsModalContentComponent {
  readonly payment = input.required<Payment>();
}
