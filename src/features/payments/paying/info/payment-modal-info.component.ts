import { Component, computed, inject, input, viewChild, type TemplateRef } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { type Observable, of, startWith, switchMap } from 'rxjs';
import { QrCodeImage } from '@core/files/records/qr-code-image';
import { FancyDateFormat } from '@core/i18n/fancy-date-format';
import type { DynamicValueListItem } from '@kit/dynamic-value-list/dynamic-value-list-item';
import { TarnfoldDynamicValueListComponent } from '@kit/tarnfold-dynamic-value-list/tarnfold-dynamic-value-list.component';
import { GeneralPaymentsApiService } from '../../api/general-payments-api.service';
import type { Payment } from '../../records/payment';
import { amountToPay } from '../../records/payment-amounts';

const QR_CODE_SIZE = 300;

/** All that a bank wants to know for a transfer, and the code that tells it at once. */
@Component({
  selector: 'qor-payment-modal-info',
  imports: [TarnfoldDynamicValueListComponent, TranslocoPipe],
  template: `
    <qor-tarnfold-dynamic-value-list [values]="rows()" />
    <ng-template #qrCode>
      @if (qrCodeImage(); as image) {
        <img [alt]="'shared/labels.qr_code.val' | transloco" [src]="image.content ?? ''" />
      }
    </ng-template>
  `,
  styles: `
    :host {
      display: block;
      padding: var(--qor-space-4);
    }

    img {
      display: block;
      width: 100%;
      max-width: 160px;
      margin: var(--qor-space-2) auto;
      border-radius: var(--qor-radius-m);
    }
  `,
})
export class PaymentModalInfoComponent {
  private readonly payments = inject(GeneralPaymentsApiService);
  private readonly translations = inject(TranslocoService);
  private readonly qrCode = viewChild.required<TemplateRef<unknown>>('qrCode');

  readonly payment = input.required<Payment>();

  protected readonly qrCodeImage = toSignal(
    toObservable(this.payment).pipe(switchMap((payment) => this.findQrCode(payment).pipe(startWith(null)))),
  );

  protected readonly rows = computed<DynamicValueListItem[]>(() => {
    const payment = this.payment();
    const { money_account, currency_id, maturity_at, supports_payment_symbols } = payment;
    const { specific_symbol, constant_symbol } = payment;
    const label = (key: string) => this.translations.selectTranslate<string>(key);
    const text = (key: string, value: unknown): DynamicValueListItem => ({
      type: 'text',
      label$: label(key),
      params: { value },
      isEmptyValueVisible: true,
    });
    return [
      {
        type: 'amount',
        label$: label('modules.member_accounts/labels.amount.val'),
        params: { value: amountToPay(payment), currency: currency_id },
      },
      {
        type: 'date',
        label$: label('modules.money_accounts/labels.maturity.val'),
        params: { value: maturity_at, format: FancyDateFormat.fancyDate },
        isEmptyValueVisible: true,
      },
      text('modules.payments/labels.account_number.val', money_account?.display_bank_account),
      text('modules.money_accounts/labels.bank.val', money_account?.bank?.name),
      text('modules.payments/labels.payment_identifier.val', payment.payment_identifier),
      ...(specific_symbol && supports_payment_symbols
        ? [text('modules.payments/labels.specific_symbol.val', specific_symbol)]
        : []),
      ...(constant_symbol && supports_payment_symbols
        ? [text('modules.payments/labels.constant_symbol.val', constant_symbol)]
        : []),
      text('modules.payments/labels.iban.val', money_account?.iban),
      text('modules.payments/labels.bic.val', money_account?.bank?.bic),
      ...(this.qrCodeImage() ? [{ type: 'templateRef', label$: of(''), params: { value: this.qrCode() } }] : []),
    ];
  });

  private findQrCode(payment: Payment): Observable<QrCodeImage | null> {
    if (!payment.canHaveQrCode || payment.isPaid || payment.isCancelled) return of(null);
    const { id, unpaid_qr_code_url: content } = payment;
    return content ? of(new QrCodeImage({ content })) : this.payments.getPaymentQrCode(id, QR_CODE_SIZE);
  }
}
