import { Injectable, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { of } from 'rxjs';
import { PrettyCurrencyService } from '@core/i18n/pretty-currency.service';
import { type LaterDialog, dialogOpener } from '@kit/dialog/dialog-opener';
import { injectIsBrowser } from '@kit/versatile/inject-is-browser';
import type { Payment } from '../records/payment';

/** Dialogs that tell about a payment and ask for nothing. */
@Injectable()
export class PaymentsModalService {
  private readonly openLater = dialogOpener();
  private readonly translations = inject(TranslocoService);
  private readonly currencies = inject(PrettyCurrencyService);
  private readonly isBrowser = injectIsBrowser();

  openPaymentBankAccountInfoModal(payment: Payment, presentingElement?: HTMLElement): void {
    this.open({
      title: 'modules.payments/actions.pay_by_bank_transfer.title',
      load: () => import('./info/payment-modal-info.component').then((m) => m.PaymentModalInfoComponent),
      componentParams: { payment },
      presentingElement,
    });
  }

  openPaymentCashInfoModal(_payment: Payment, presentingElement?: HTMLElement): void {
    this.open({
      title: 'modules.payments/actions.pay_by_cash.title',
      load: () =>
        import('./info/payment-cash-dialog-content.component').then((m) => m.PaymentCashDialogContentComponent),
      componentParams: { showIllustration: !this.isBrowser },
      presentingElement,
    });
  }

  openPaymentScheduleDialog(payment: Payment, presentingElement?: HTMLElement): void {
    this.open({
      title: 'modules.payments/labels.payment_schedule.val',
      load: () =>
        import('./info/payment-schedule-modal-info.component').then((m) => m.PaymentScheduleModalInfoComponent),
      componentParams: { payment },
      presentingElement,
    });
  }

  openPaymentDiscountsModal(payment: Payment, presentingElement?: HTMLElement): void {
    const { discounts, discount_amount, currency_id: currency } = payment;
    const sum = this.currencies.getValueWithCurrency(discount_amount, currency);
    this.open({
      title: of(`${this.translations.translate('modules.payments/labels.discounts.val')} (${sum})`),
      load: () =>
        import('../transactions/simple-discounts-table.component').then((m) => m.SimpleDiscountsTableComponent),
      componentParams: { discounts, currency },
      presentingElement,
    });
  }

  openPaymentTransactionsListModal(payment: Payment, presentingElement?: HTMLElement): void {
    this.open({
      title: 'modules.payments/labels.transactions_history.val',
      load: () =>
        import('../transactions/payment-transactions-compact-list.component').then(
          (m) => m.PaymentTransactionsCompactListComponent,
        ),
      componentParams: { payment },
      presentingElement,
    });
  }

  private open(dialog: LaterDialog): void {
    this.openLater(dialog).subscribe();
  }
}
