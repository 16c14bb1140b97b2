import { Injectable, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { FancyDateFormat } from '@core/i18n/fancy-date-format';
import { FancyDateService } from '@core/i18n/fancy-date.service';
import type { PaymentScheduleInstallment } from '../../records/payment-schedule-installment';

/** What stands on the button that opens a payment's installments. */
@Injectable()
export class PaymentScheduleLabelService {
  private readonly translations = inject(TranslocoService);
  private readonly dates = inject(FancyDateService);

  formatScheduleLabel(installments: readonly PaymentScheduleInstallment[] | null | undefined): string {
    if (!installments?.length)
      return this.translations.translate('modules.payments/actions.create_payment_schedule.val');
    const lastDate = installments.at(-1)?.due_date;
    return this.translations.translate('modules.payments/actions.update_payment_schedule.val', {
      numOfPayments: installments.length,
      lastDate: lastDate ? this.dates.formatDate(lastDate, FancyDateFormat.systemDate) : '',
    });
  }
}
