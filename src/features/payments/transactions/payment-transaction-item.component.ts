import { TitleCasePipe } from '@angular/common';
import { Component, computed, input } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { TranslocoPipe } from '@jsverse/transloco';
import { FancyDatePipe } from '@core/i18n/fancy-date.pipe';
import { PrettyCurrencyPipe } from '@core/i18n/pretty-currency.pipe';
import { AtomDirective } from '@kit/atom/atom.directive';
import { ItemDetailIconComponent } from '@kit/item-detail-icon/item-detail-icon.component';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { ThumbnailComponent } from '@kit/thumbnail/thumbnail.component';
import type { PaymentTransaction } from '../records/payment-transaction';
import { paymentTransactionIcon } from './payment-transaction-icon';

/** What has paid a payment, or a part of it. A tap fetches its proof, where there is one. */
@Component({
  selector: 'qor-payment-transaction-item',
  imports: [
    AtomDirective,
    FancyDatePipe,
    IonItem,
    ItemDetailIconComponent,
    ItemListComponent,
    PrettyCurrencyPipe,
    ThumbnailComponent,
    TitleCasePipe,
    TranslocoPipe,
  ],
  template: `
    @let paid = paymentTransaction();
    <qor-item-list [isSingle]="true">
      <ion-item [button]="hasProof()" [detail]="false">
        <div class="texts">
          <div class="amount">
            <qor-thumbnail qorAtom="success" size="small" [iconName]="icon()" />
            <strong>{{ paid.amount | prettyCurrency: currencyId() }}</strong>
          </div>
          <div>
            {{ 'modules.payments/labels.paid_date.val' | transloco }}:
            <b>{{ paid.created_at | fancyDate: 'fancyDate' }}</b>
          </div>
          <div>
            {{ 'modules.payments/labels.payment_method.val' | transloco }}:
            <b>{{
              paid.isPaidWithMemberAccounts ? paymentMethodTranslated() : (paymentMethodTranslated() | titlecase)
            }}</b>
          </div>
          @if (paid.source_member_account_transaction_id) {
            <div>
              {{ 'modules.events/labels.member_accounts.val' | transloco }}:
              <b>{{ paid.source_member_account?.name }}</b>
            </div>
          }
          @if (paid.transaction?.counter_party_bank_account_number; as number) {
            <div>
              {{ 'modules.payments/labels.account_number.val' | transloco }}: <b>{{ number }}</b>
            </div>
          }
          @if (paid.transaction?.payment_identifier; as identifier) {
            <div>
              {{ 'modules.payments/labels.payment_identifier.val' | transloco }}: <b>{{ identifier }}</b>
            </div>
          }
        </div>
        @if (hasProof()) {
          <qor-item-detail-icon slot="end" icon="app-download-outline" />
        }
      </ion-item>
    </qor-item-list>
  `,
  styles: `
    :host {
      display: block;
    }

    .texts {
      display: grid;
      gap: var(--qor-space-1);
      padding-block: var(--qor-space-1);
      color: var(--theme-color-medium-text);
      font-size: var(--qor-text-m);
      overflow-wrap: anywhere;
    }

    .amount {
      display: flex;
      align-items: center;
      gap: var(--qor-space-3);
      margin-block-end: var(--qor-space-1);
    }

    strong,
    b {
      color: var(--ion-text-color);
      font-weight: 600;
    }

    strong {
      font-size: var(--qor-text-xl);
    }
  `,
})
export class PaymentTransactionItemComponent {
  readonly paymentTransaction = input.required<PaymentTransaction>();
  readonly currencyId = input<string | null>();
  readonly paymentMethodTranslated = input<string | null>();
  readonly paymentConfirmationExportAllowed = input(true);

  protected readonly icon = computed(() => paymentTransactionIcon(this.paymentTransaction()));
  protected readonly hasProof = computed(
    () => this.paymentConfirmationExportAllowed() && !this.paymentTransaction().isPaidWithMemberAccounts,
  );
}
