import { Component, computed, inject, input } from '@angular/core';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { TranslocoService } from '@jsverse/transloco';
import { FancyDateFormat } from '@core/i18n/fancy-date-format';
import type { DynamicValueListItem } from '@kit/dynamic-value-list/dynamic-value-list-item';
import { TarnfoldDynamicValueListComponent } from '@kit/tarnfold-dynamic-value-list/tarnfold-dynamic-value-list.component';
import { PaymentsModalService } from '../paying/payments-modal.service';
import type { Payment } from '../records/payment';
import { PaymentsModalFormsService } from '../transactions/payments-modal-forms.service';

/** The figures of a payment. Behind some of them stands more. */
@Component({
  selector: 'qor-payment-detail',
  imports: [TarnfoldDynamicValueListComponent],
  template: `<qor-tarnfold-dynamic-value-list [values]="rows()" />`,
})
export class PaymentDetailComponent {
  private readonly translations = inject(TranslocoService);
  private readonly modalForms = inject(PaymentsModalFormsService);
  private readonly modals = inject(PaymentsModalService);
  private readonly outlet = inject(IonRouterOutlet, { optional: true });

  readonly payment = input<Payment | null>();

  protected readonly rows = computed(() => {
    const payment = this.payment();
    return payment ? this.rowsOf(payment) : [];
  });

  private rowsOf(payment: Payment): DynamicValueListItem[] {
    const { original_amount, paid_amount, discount_amount, currency_id, next_scheduled_amount, maturity_at } = payment;
    const isBegun = (paid_amount ?? 0) > 0 && !payment.isPaid;
    const hasPlan = !!payment.payment_schedule;
    const page = this.outlet?.nativeEl;
    const due = { value: maturity_at, format: FancyDateFormat.fancyDate };
    const rows: (DynamicValueListItem | false)[] = [
      isBegun && this.amount('modules.payments/labels.original_amout.val', original_amount, currency_id),
      ((isBegun && original_amount !== paid_amount) || payment.haveMultipleTransactions) && {
        ...this.amount('modules.payments/labels.paid.val', paid_amount, currency_id),
        action: () => void this.modalForms.openPaymentTransactionsListModal(payment, page).subscribe(),
      },
      payment.isDiscounted && {
        ...this.amount('modules.payments/labels.discounts.val', discount_amount, currency_id),
        action: () => void this.modalForms.openPaymentDiscountsModal(payment, page).subscribe(),
      },
      hasPlan &&
        this.amount(
          'modules.payments/labels.next_scheduled_amount.val',
          next_scheduled_amount?.value,
          next_scheduled_amount?.currency_id,
        ),
      hasPlan && {
        type: 'date',
        label$: this.translations.selectTranslate('modules.payments/labels.next_scheduled_date.val'),
        params: due,
        action: () => this.modals.openPaymentScheduleDialog(payment, page),
      },
      !hasPlan && {
        type: 'date',
        label$: this.translations.selectTranslate('modules.payments/labels.maturity_date.val'),
        params: due,
      },
      this.text('modules.payments/labels.payment_identifier.val', payment.payment_identifier),
      !!payment.money_account &&
        this.text(
          'modules.payments/labels.payment_method.val',
          this.translations.translate(
            payment.money_account.isBankAccount
              ? 'modules.payments/payment_types.labels.bank_transfer.val'
              : 'modules.payments/payment_types.labels.cash.val',
          ),
        ),
    ];
    return rows.filter((row) => row !== false);
  }

  private amount(label: string, value: number | null | undefined, currency?: string | null): DynamicValueListItem {
    return { type: 'amount', label$: this.translations.selectTranslate(label), params: { value, currency } };
  }

  private text(label: string, value: string | null | undefined): DynamicValueListItem {
    return { type: 'text', label$: this.translations.selectTranslate(label), params: { value } };
  }
}
