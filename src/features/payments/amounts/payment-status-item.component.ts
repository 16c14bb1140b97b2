import { Component, computed, input, output } from '@angular/core';
import { PrettyCurrencyPipe } from '@core/i18n/pretty-currency.pipe';
import { ColoredTextPillComponent } from '@kit/colored-text-pill/colored-text-pill.component';
import type { Payment } from '../records/payment';
import { PaymentProgressComponent } from './payment-progress.component';
import { PaymentStatusPipe } from './payment-status.pipe';

/** What is to be paid and until when: the content of a payment's row. */
@Component({
  selector: 'qor-payment-status-item',
  imports: [ColoredTextPillComponent, PaymentProgressComponent, PaymentStatusPipe, PrettyCurrencyPipe],
  template: `
    @if (payment(); as payment) {
      <div class="line">
        <strong>{{ payment.displayAmount | prettyCurrency: payment.currency_id }}</strong>
        <qor-colored-text-pill [coloredText]="payment | paymentStatus" />
      </div>
      <div class="name">{{ payment.name }}</div>
      @if (hasProgress()) {
        <qor-payment-progress
          [payment]="payment"
          [showPaymentSchedule]="showPaymentSchedule()"
          (scheduleClick)="scheduleClick.emit($event)"
        />
      }
    }
  `,
  styles: `
    :host {
      display: block;
    }

    .line {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: space-between;
      gap: 0 var(--qor-space-2);
    }

    strong {
      font-size: var(--payment-amount-font-size, var(--qor-text-l));
      font-weight: 650;
      font-variant-numeric: tabular-nums;
    }

    qor-colored-text-pill {
      font-size: var(--qor-text-s);
    }

    .name {
      overflow-wrap: anywhere;
      font-size: var(--payment-name-font-size, inherit);
    }
  `,
})
export class PaymentStatusItemComponent {
  readonly payment = input<Payment | null>(null);
  readonly showPaymentSchedule = input(false);

  readonly scheduleClick = output<Payment>();

  protected readonly hasProgress = computed(() => {
    const payment = this.payment();
    return !!payment && !payment.isPaid && ((payment.paid_amount ?? 0) > 0 || !!payment.payment_schedule);
  });
}
