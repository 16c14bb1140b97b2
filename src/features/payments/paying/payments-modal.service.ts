import { Injectable, Injector, type Type, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { type Observable, defer, of, switchMap } from 'rxjs';
import { PrettyCurrencyService } from '@core/i18n/pretty-currency.service';
import { DialogService } from '@core/platform/dialog.service';
import { injectIsBrowser } from '@kit/versatile/inject-is-browser';
import type { Payment } from '../records/payment';

/** Dialogs that tell about a payment and ask for nothing. */
@Injectable()
export class PaymentsModalService {
  private readonly qorModalService = inject(DialogService);
  private readonly translations = inject(TranslocoService);
  private readonly currencies = inject(PrettyCurrencyService);
  private readonly injector = inject(Injector);
  private readonly isBrowser = injectIsBrowser();

  openPaymentBankAccountInfoModal(payment: Payment, presentingElement?: HTMLElement): void {
    this.open({
      title$: this.translations.selectTranslate('modules.payments/actions.pay_by_bank_transfer.title'),
      load: () => import('./info/payment-modal-info.component').then((m) => m.PaymentModalInfoComponent),
      inputs: { payment },
      presentingElement,
    });
  }

  openPaymentCashInfoModal(_payment: Payment, presentingElement?: HTMLElement): void {
    this.open({
      title$: this.translations.selectTranslate('modules.payments/actions.pay_by_cash.title'),
      load: () =>
        import('./info/payment-cash-dialog-content.component').then((m) => m.PaymentCashDialogContentComponent),
      inputs: { showIllustration: !this.isBrowser },
      presentingElement,
    });
  }

  openPaymentScheduleDialog(payment: Payment, presentingElement?: HTMLElement): void {
    this.open({
      title$: this.translations.selectTranslate('modules.payments/labels.payment_schedule.val'),
      load: () =>
        import('./info/payment-schedule-modal-info.component').then((m) => m.PaymentScheduleModalInfoComponent),
      inputs: { payment },
      presentingElement,
    });
  }

  openPaymentDiscountsModal(payment: Payment, presentingElement?: HTMLElement): void {
    const { discounts, discount_amount, currency_id: currency } = payment;
    const sum = this.currencies.getValueWithCurrency(discount_amount, currency);
    this.open({
      title$: of(`${this.translations.translate('modules.payments/labels.discounts.val')} (${sum})`),
      load: () =>
        import('../transactions/simple-discounts-table.component').then((m) => m.SimpleDiscountsTableComponent),
      inputs: { discounts, currency },
      presentingElement,
    });
  }

  openPaymentTransactionsListModal(payment: Payment, presentingElement?: HTMLElement): void {
    this.open({
      title$: this.translations.selectTranslate('modules.payments/labels.transactions_history.val'),
      load: () =>
        import('../transactions/payment-transactions-compact-list.component').then(
          (m) => m.PaymentTransactionsCompactListComponent,
        ),
      inputs: { payment },
      presentingElement,
    });
  }

  private open({
    title$,
    load,
    inputs,
    presentingElement,
  }: {
    title$: Observable<string>;
    load: () => Promise<Type<unknown>>;
    inputs: Readonly<Record<string, unknown>>;
    presentingElement?: HTMLElement;
  }): void {
    defer(load)
      .pipe(
        switchMap((standaloneComponent) =>
          this.qorModalService.openDialog({
            title$,
            componentData: { standaloneComponent, parentInjector: this.injector },
            componentParams: inputs,
            presentingElement,
          }),
        ),
      )
      .subscribe();
  }
}
