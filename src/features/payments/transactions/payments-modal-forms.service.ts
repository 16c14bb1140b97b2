import { Injectable, Injector, type Type, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { type Observable, defer, map, switchMap, take } from 'rxjs';
import { DialogService } from '@core/platform/dialog.service';
import type { Payment } from '../records/payment';

/** What has paid a payment, and what was taken off it, in dialogs over the payment's page. */
@Injectable()
export class PaymentsModalFormsService {
  private readonly dialogs = inject(DialogService);
  private readonly translations = inject(TranslocoService);
  private readonly injector = inject(Injector);

  openPaymentTransactionsListModal(payment: Payment, presentingElement?: HTMLElement): Observable<void> {
    return this.open(
      'modules.payments/labels.transactions_history.val',
      () =>
        import('./payment-transactions-modal-content.component').then(
          (m) => m.PaymentTransactionsModalContentComponent,
        ),
      payment,
      presentingElement,
    );
  }

  openPaymentDiscountsModal(payment: Payment, presentingElement?: HTMLElement): Observable<void> {
    return this.open(
      'modules.payments/labels.discounts.val',
      () => import('./payment-discounts-modal-content.component').then((m) => m.PaymentDiscountsModalContentComponent),
      payment,
      presentingElement,
    );
  }

  /** Speaks once the dialog stands. */
  private open(
    title: string,
    loadContent: () => Promise<Type<unknown>>,
    payment: Payment,
    presentingElement?: HTMLElement,
  ): Observable<void> {
    return defer(loadContent).pipe(
      switchMap((standaloneComponent) =>
        this.dialogs.openDialog({
          title$: this.translations.selectTranslate<string>(title),
          componentData: { standaloneComponent, parentInjector: this.injector },
          componentParams: { payment },
          presentingElement,
        }),
      ),
      take(1),
      map(() => undefined),
    );
  }
}
