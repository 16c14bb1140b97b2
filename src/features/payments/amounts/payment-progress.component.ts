import { Component, computed, inject, input, output } from '@angular/core';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { PrettyCurrencyService } from '@core/i18n/pretty-currency.service';
import { DotDividedTextComponent } from '@kit/dot-divided-text/dot-divided-text.component';
import { LinkComponent } from '@kit/link/link.component';
import type { Payment } from '../records/payment';
import { paymentCoverage } from './payment-coverage';

/** How much of a payment is covered, installment by installment. */
@Component({
  selector: 'qor-payment-progress',
  imports: [DotDividedTextComponent, LinkComponent, TranslocoPipe],
  template: `
    @if (payment(); as payment) {
      <div
        class="bar"
        role="progressbar"
        aria-valuemin="0"
        aria-valuemax="100"
        [attr.aria-label]="'modules.payments/labels.paid.val' | transloco"
        [attr.aria-valuenow]="paidPercentage()"
        [style.grid-template-columns]="progressBarData().paymentColumnsRatio || null"
      >
        @for (part of progressBarData().paymentScheduleProportion; track $index) {
          <div class="part"><div [style.width.%]="part"></div></div>
        }
      </div>
      <qor-dot-divided-text [parts]="texts()" />
      @if (showPaymentSchedule() && payment.payment_schedule) {
        <qor-link [useClubColors]="true" (click)="openSchedule($event, payment)">{{
          'modules.payments/labels.payment_schedule.val' | transloco
        }}</qor-link>
      }
    }
  `,
  styles: `
    :host {
      display: block;
    }

    .bar {
      display: grid;
      grid-template-columns: 1fr;
      gap: 3px;
      margin-block: var(--qor-space-2);
    }

    .part {
      overflow: hidden;
      height: 6px;
      border-radius: var(--qor-radius-full);
      background: var(--theme-line);
    }

    .part div {
      height: 100%;
      border-radius: inherit;
      background: var(--theme-color-success);
    }

    qor-dot-divided-text {
      font-size: var(--payment-progress-font-size, inherit);

      ::ng-deep .part:first-child {
        font-weight: 650;
      }
    }

    qor-link {
      min-height: var(--qor-touch-target);
    }
  `,
})
export class PaymentProgressComponent {
  private readonly translations = inject(TranslocoService);
  private readonly currencies = inject(PrettyCurrencyService);

  readonly payment = input<Payment | null>();
  readonly showPaymentSchedule = input(false);

  readonly scheduleClick = output<Payment>();

  protected readonly progressBarData = computed(() => paymentCoverage(this.payment() ?? {}));
  protected readonly paidPercentage = computed(() => this.progressBarData().paidPercentage);

  protected readonly texts = computed(() => {
    const payment = this.payment();
    if (!payment) return [];
    const { paid_amount, discount_amount, original_amount, currency_id, payment_schedule } = payment;
    const write = (amount: number | null | undefined) => this.currencies.getValueWithCurrency(amount, currency_id);
    const isStarted = (paid_amount ?? 0) > 0;
    return [
      isStarted &&
        this.translations.translate('modules.payments/paid_progress.labels.paid_percentage.val', {
          paid_percentage: this.paidPercentage(),
        }),
      !isStarted &&
        payment_schedule &&
        this.translations.translate('modules.payments/labels.payment_schedule_installments.val', {
          total_amout: write(original_amount),
          installments_count: payment.paymentScheduleInstallmentsCount,
        }),
      isStarted &&
        this.translations.translate('modules.payments/paid_progress.labels.paid_amount.val', {
          paid_amount: write(paid_amount),
          original_amount: write(original_amount),
        }),
      (discount_amount ?? 0) > 0 &&
        this.translations.translate('modules.payments/paid_progress.labels.discount_amount.val', {
          discounted_amout: write(discount_amount),
        }),
    ];
  });

  /** The row around it has a tap of its own. */
  protected openSchedule(event: Event, payment: Payment): void {
    event.preventDefault();
    event.stopPropagation();
    this.scheduleClick.emit(payment);
  }
}
