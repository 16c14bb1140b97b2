import { AsyncPipe } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import type { RequestOptions } from '@core/api/request-options';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { sortByCreatedDesc, withFilter, withRelations, withoutPagination } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { EntityListShellComponent } from '@data-grid/entity-list/entity-list-shell.component';
import { EnumeratorsModule } from '@features/enumerators/enumerators.module';
import { TypedTemplateDirective } from '@kit/typed-template/typed-template.directive';
import { GeneralPaymentTransactionsApiService } from '../api/general-payment-transactions-api.service';
import { PaymentsApiModule } from '../api/payments-api.module';
import type { Payment } from '../records/payment';
import type { PaymentTransaction } from '../records/payment-transaction';
import { PaidWithPipe } from './paid-with.pipe';
import { PaymentTransactionItemComponent } from './payment-transaction-item.component';
import { proofDownload } from './proof-download';

/** All that has paid a payment, the newest first. */
@Component({
  selector: 'qor-payment-transactions-list',
  imports: [
    AsyncPipe,
    EntityListShellComponent,
    EnumeratorsModule,
    PaidWithPipe,
    PaymentTransactionItemComponent,
    PaymentsApiModule,
    TypedTemplateDirective,
  ],
  template: `
    <qor-entity-list [dataLoader]="loadTransactions" [options]="options()" [recordTpl]="record" />
    <ng-template let-paid [qorTypedTpl]="recordContext" #record>
      <qor-payment-transaction-item
        [currencyId]="payment().currency_id"
        [paymentConfirmationExportAllowed]="isExportAllowed()"
        [paymentMethodTranslated]="paid | paidWith$ | async"
        [paymentTransaction]="paid"
        (click)="downloadProof(paid)"
      />
    </ng-template>
  `,
})
export class PaymentTransactionsListComponent {
  private readonly transactions = inject(GeneralPaymentTransactionsApiService);
  private readonly download = proofDownload();

  readonly payment = input.required<Payment>();

  protected readonly recordContext!: { $implicit: PaymentTransaction };
  protected readonly isExportAllowed = computed(() => this.payment().confirmation_export_allowed !== false);
  protected readonly loadTransactions = (request: RequestOptions) => this.transactions.getAllWithMeta(request);
  protected readonly options = computed(() =>
    createDataGridOptions(
      withFilter('payment_id', FilterOperator.EQUAL, this.payment().id),
      withRelations(['transaction', 'source_member_account']),
      withoutPagination,
      sortByCreatedDesc,
    ),
  );

  protected downloadProof({ transaction_id, isPaidWithMemberAccounts }: PaymentTransaction): void {
    if (this.isExportAllowed() && !isPaidWithMemberAccounts) this.download(this.payment(), transaction_id);
  }
}
