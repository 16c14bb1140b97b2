import { Pipe, type PipeTransform, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { FancyDateFormat } from '@core/i18n/fancy-date-format';
import { FancyDateService } from '@core/i18n/fancy-date.service';
import type { ColoredText } from '@core/values/colored-text';
import type { Payment } from '../records/payment';
import { daysUntilDue, paymentStateOf } from '../records/payment-state';

/** When a payment was paid or cancelled, or how long there is still time for it. */
@Pipe({ name: 'paymentStatus' })
export class PaymentStatusPipe implements PipeTransform {
  private readonly translations = inject(TranslocoService);
  private readonly dates = inject(FancyDateService);

  transform(payment: Payment): ColoredText;
  transform(payment: Payment | null | undefined): ColoredText | null;
  transform(payment: Payment | null | undefined): ColoredText | null {
    if (!payment) return null;
    const now = new Date();
    const dueDays = daysUntilDue(payment, now);
    switch (paymentStateOf(payment, now)) {
      case 'cancelled':
        return this.write('medium', 'modules.payments/paid_status.labels.cancelled.val', {
          cancelledAt: this.writeDate(payment.cancelled_at),
        });
      case 'paid':
        return this.write('success', 'modules.payments/paid_status.labels.paid.val', {
          paidAt: this.writeDate(payment.paid_at),
        });
      case 'overdue':
        return this.write('danger', 'modules.payments/paid_status.labels.unpaid_after_maturity.val', {
          dueDays: String(-(dueDays ?? 0)),
        });
      case 'due':
        return dueDays === null
          ? this.write('warning', 'modules.payments/payment_detail.labels.to_pay.title')
          : this.write('warning', 'modules.payments/paid_status.labels.unpaid_before_maturity.val', {
              dueDays: String(dueDays),
            });
    }
  }

  private write(atomType: ColoredText['atomType'], key: string, params: Record<string, string> = {}): ColoredText {
    return { atomType, text: this.translations.translate(key, params) };
  }

  private writeDate(date: Date | null | undefined): string {
    return date ? this.dates.formatDate(date, FancyDateFormat.fancyDate) : '';
  }
}
