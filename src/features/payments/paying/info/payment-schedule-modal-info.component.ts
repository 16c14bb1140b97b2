import { Component, computed, inject, input } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { of } from 'rxjs';
import { FancyDateFormat } from '@core/i18n/fancy-date-format';
import { FancyDateService } from '@core/i18n/fancy-date.service';
import type { DynamicValueListItem } from '@kit/dynamic-value-list/dynamic-value-list-item';
import { TarnfoldDynamicValueListComponent } from '@kit/tarnfold-dynamic-value-list/tarnfold-dynamic-value-list.component';
import type { Payment } from '../../records/payment';

/** Which part of a payment is due when. */
@Component({
  selector: 'qor-payment-schedule-modal-info',
  imports: [TarnfoldDynamicValueListComponent],
  template: `<qor-tarnfold-dynamic-value-list [values]="rows()" />`,
  styles: `
    :host {
      display: block;
      padding: var(--qor-space-4);
    }
  `,
})
export class PaymentScheduleModalInfoComponent {
  private readonly translations = inject(TranslocoService);
  private readonly dates = inject(FancyDateService);

  readonly payment = input.required<Payment>();

  protected readonly rows = computed<DynamicValueListItem[]>(() => [
    {
      type: 'text',
      label$: this.translations.selectTranslate('modules.member_accounts/labels.amount.val'),
      params: { value: this.translations.translate('modules.money_accounts/labels.maturity.val') },
      isCopiable: false,
    },
    ...(this.payment().payment_schedule?.schedule ?? []).map(({ amount, due_date }) => ({
      type: 'text',
      label$: of(amount?.formatted ?? ''),
      params: { value: due_date ? this.dates.formatDate(due_date, FancyDateFormat.fancyDate) : '' },
    })),
  ]);
}
