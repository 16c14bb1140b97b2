import { Component, inject } from '@angular/core';
import { addDays } from 'date-fns/addDays';
import { PaymentStatusItemComponent } from '@features/payments/amounts/payment-status-item.component';
import { PaymentsModalService } from '@features/payments/paying/payments-modal.service';
import { PaymentsPaymentMethodModule } from '@features/payments/paying/payments-payment-method.module';
import { Payment } from '@features/payments/records/payment';
import { PillButtonComponent } from '@kit/pill-button/pill-button.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

const inDays = (days: number): Date => addDays(new Date(), days);

const payment = (name: string, more: object): Payment =>
  new Payment({ name, amount: 120, original_amount: 120, paid_amount: 0, currency_id: 'GBP', ...more });

@Component({
  selector: 'qor-gallery-payments',
  imports: [GalleryExampleComponent, PaymentStatusItemComponent, PaymentsPaymentMethodModule, PillButtonComponent],
  template: `
    @for (one of payments; track one) {
      <qor-gallery-example [heading]="one.name ?? ''">
        <qor-payment-status-item [payment]="one" [showPaymentSchedule]="true" />
      </qor-gallery-example>
    }

    <qor-gallery-example heading="What has paid it, and what was taken off">
      <qor-pill-button qorAtom="secondary" (click)="modals.openPaymentTransactionsListModal(paidTwice)"
        >Transactions</qor-pill-button
      >
      <qor-pill-button qorAtom="secondary" (click)="modals.openPaymentDiscountsModal(discounted)"
        >Discounts</qor-pill-button
      >
    </qor-gallery-example>
  `,
})
export class PaymentsPage {
  protected readonly modals = inject(PaymentsModalService);

  protected readonly discounted = payment('Less a discount', {
    maturity_at: inDays(5),
    amount: 100,
    discount_amount: 20,
    discounts: [
      { amount: 12, percentage: 10, label: 'Second child', internal_note: 'Until they are eighteen' },
      { amount: 8, label: 'Helped at the summer camp, in the kitchen and on the pitch <b>every day</b>' },
    ],
  });
  protected readonly paidTwice = payment('Paid', { id: 61, paid_at: inDays(-3), paid_amount: 120 });

  protected readonly payments = [
    payment('Due today', { maturity_at: new Date() }),
    payment('Overdue, in crowns', {
      maturity_at: inDays(-12),
      amount: 2400,
      original_amount: 2400,
      currency_id: 'CZK',
    }),
    payment('Without a day', { maturity_at: null, currency_id: 'EUR', amount: 99.5, original_amount: 99.5 }),
    payment('Paid in part', { maturity_at: inDays(20), paid_amount: 40.5 }),
    payment('In installments', {
      maturity_at: inDays(90),
      paid_amount: 40,
      next_scheduled_amount: { value: 40, currency_id: 'GBP' },
      payment_schedule: {
        schedule: [0, 30, 60].map((days) => ({ amount: { value: 40 }, due_date: inDays(days) })),
      },
    }),
    this.discounted,
    this.paidTwice,
    payment('Cancelled', { cancelled_at: inDays(-1), maturity_at: inDays(4) }),
  ];
}
