import { Component, input } from '@angular/core';
import type { Payment } from '../records/payment';
import { PaymentDiscountsListComponent } from './payment-discounts-list.component';

/** The body of the dialog with a payment's discounts. */
@Component({
  selector: 'qor-payment-discounts-modal-content',
  imports: [PaymentDiscountsListComponent],
  template: `
    @if (payment().discounts?.length) {
      <qor-payment-discounts-list [currency]="payment().currency_id" [discounts]="payment().discounts" />
    }
  `,
  styles: `
    :host {
      display: block;
      padding: var(--qor-space-4);
    }
  `,
})
export class PaymentDiscountsModalContentComponent {
  readonly payment = input.required<Payment>();
}
