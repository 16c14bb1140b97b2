import { AsyncPipe } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { FancyDatePipe } from '@core/i18n/fancy-date.pipe';
import { PrettyCurrencyPipe } from '@core/i18n/pretty-currency.pipe';
import { EnumeratorsModule } from '@features/enumerators/enumerators.module';
import { AtomDirective } from '@kit/atom/atom.directive';
import { IconComponent } from '@kit/icon/icon.component';
import { ThumbnailComponent } from '@kit/thumbnail/thumbnail.component';
import { PaymentModalFormsService } from '../paying/payment-modal-forms.service';
import type { Payment } from '../records/payment';
import type { PaymentTransaction } from '../records/payment-transaction';
import { PaidWithPipe } from './paid-with.pipe';
import { paymentTransactionIcon } from './payment-transaction-icon';

/** What has paid a payment, in a few lines; its proof comes in a form of its own. */
@Component({
  selector: 'qor-payment-transactions-item',
  imports: [
    AsyncPipe,
    AtomDirective,
    EnumeratorsModule,
    FancyDatePipe,
    IconComponent,
    PaidWithPipe,
    PrettyCurrencyPipe,
    ThumbnailComponent,
    TranslocoPipe,
  ],
  template: `
    @let paid = paymentTransaction();
    <qor-thumbnail qorAtom="success" size="small" [iconName]="icon()" />
    <div class="texts">
      <strong>{{ paid.amount | prettyCurrency: payment().currency_id }}</strong>
      <div>
        {{ 'modules.payments/labels.paid_date.val' | transloco }}: <b>{{ paid.created_at | fancyDate: 'fancyDate' }}</b>
      </div>
      @if (paid | paidWith$ | async; as method) {
        <div>
          {{ 'modules.payments/labels.payment_method.val' | transloco }}: <b>{{ method }}</b>
        </div>
      }
      @if (source(); as source) {
        <div>
          {{ 'modules.payments/labels.counter_party_bank_account_number.val' | transloco }}: <b>{{ source }}</b>
        </div>
      }
      @if (paid.transaction?.counter_party_bank_account_name; as name) {
        <div>
          {{ 'modules.payments/labels.counter_party_bank_account_name.val' | transloco }}: <b>{{ name }}</b>
        </div>
      }
      @if (paid.transaction && payment().confirmation_export_allowed) {
        <button type="button" (click)="exportPaymentTransactionConfirmation()">
          {{ 'modules.payments/actions.general_export_proof.val' | transloco }}
          <qor-icon icon="app-download-outline" width="16px" />
        </button>
      }
    </div>
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--qor-space-3);
      padding-block: var(--qor-space-3);
    }

    .texts {
      display: grid;
      justify-items: start;
      gap: var(--qor-space-1);
      min-width: 0;
      color: var(--theme-color-medium-text);
      font-size: var(--qor-text-m);
      overflow-wrap: anywhere;
    }

    strong,
    b {
      color: var(--ion-text-color);
      font-weight: 600;
    }

    strong {
      font-size: var(--qor-text-xl);
    }

    button {
      display: inline-flex;
      align-items: center;
      gap: var(--qor-space-1);
      min-height: var(--qor-touch-target);
      padding: 0;
      border: 0;
      background: none;
      color: var(--theme-color-secondary-text);
      font: inherit;
      font-weight: 600;
      cursor: pointer;
    }
  `,
})
export class PaymentTransactionsItemComponent {
  private readonly paymentModalFormsService = inject(PaymentModalFormsService);

  readonly payment = input.required<Payment>();
  readonly paymentTransaction = input.required<PaymentTransaction>();

  protected readonly icon = computed(() => paymentTransactionIcon(this.paymentTransaction()));
  /** The member account that has paid, or the bank account. */
  protected readonly source = computed(() => {
    const { source_member_account_transaction_id, source_member_account, transaction } = this.paymentTransaction();
    return source_member_account_transaction_id
      ? source_member_account?.name
      : transaction?.counter_party_bank_account_number;
  });

  protected exportPaymentTransactionConfirmation(): void {
    this.paymentModalFormsService.openPaymentConfirmationForm(this.payment(), this.paymentTransaction());
  }
}
