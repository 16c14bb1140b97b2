import { Component, computed, inject, input } from '@angular/core';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import type { DynamicValueListItem } from '@kit/dynamic-value-list/dynamic-value-list-item';
import { TarnfoldDynamicValueListComponent } from '@kit/tarnfold-dynamic-value-list/tarnfold-dynamic-value-list.component';
import type { Payment } from '../records/payment';

/** Who gets the money, and where. */
@Component({
  selector: 'qor-payment-receiver-information',
  imports: [TarnfoldDynamicValueListComponent, TranslocoPipe],
  template: `
    <qor-tarnfold-dynamic-value-list
      [heading]="'modules.payments/payment_detail.labels.recipient.title' | transloco"
      [values]="rows()"
    />
  `,
})
export class PaymentReceiverInformationComponent {
  private readonly translations = inject(TranslocoService);

  readonly payment = input<Payment | null>();

  protected readonly rows = computed<DynamicValueListItem[]>(() => {
    const payment = this.payment();
    if (!payment) return [];
    const { name, bank_name, account_number, iban, bic } = payment.billing_data ?? {};
    const row = (key: string, value: string | null | undefined, labelPosition?: 'bottom'): DynamicValueListItem => ({
      type: 'text',
      label$: this.translations.selectTranslate(key),
      labelPosition,
      params: { value },
    });
    return [
      row('shared/labels.name.val', name),
      row('modules.money_accounts/labels.bank.val', bank_name, 'bottom'),
      row('modules.payments/labels.account_number.val', account_number, 'bottom'),
      row('modules.payments/labels.iban.val', iban, 'bottom'),
      row('modules.payments/labels.bic.val', bic, 'bottom'),
    ];
  });
}
