import { Component, computed, inject, input } from '@angular/core';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { FancyDateFormat } from '@core/i18n/fancy-date-format';
import type { DynamicValueListItem } from '@kit/dynamic-value-list/dynamic-value-list-item';
import { TarnfoldDynamicValueListComponent } from '@kit/tarnfold-dynamic-value-list/tarnfold-dynamic-value-list.component';
import type { Payment } from '../records/payment';

/** For whom a payment is. */
@Component({
  selector: 'qor-payment-payer-information',
  imports: [TarnfoldDynamicValueListComponent, TranslocoPipe],
  template: `
    <qor-tarnfold-dynamic-value-list [heading]="'modules.payments/labels.payer.val' | transloco" [values]="rows()" />
  `,
})
export class PaymentPayerInformationComponent {
  private readonly translations = inject(TranslocoService);

  readonly payment = input<Payment | null>();

  protected readonly rows = computed<DynamicValueListItem[]>(() => {
    const payment = this.payment();
    if (!payment) return [];
    const { full_name, birthdate, birthnumber } = payment.member ?? {};
    const label = (key: string) => this.translations.selectTranslate<string>(key);
    return [
      { type: 'text', label$: label('shared/labels.full_name.val'), params: { value: full_name } },
      {
        type: 'date',
        label$: label('modules.members/labels.birth_date.val'),
        params: { value: birthdate, format: FancyDateFormat.fancyDate },
      },
      { type: 'text', label$: label('modules.members/labels.birth_number.val'), params: { value: birthnumber } },
    ];
  });
}
