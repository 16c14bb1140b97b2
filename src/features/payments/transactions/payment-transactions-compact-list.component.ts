import { Component, computed, inject, input } from '@angular/core';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import {
  sortByCreatedDesc,
  withFilter,
  withOnlyColumns,
  withRelations,
  withoutPagination,
} from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { DividerComponent } from '@kit/divider/divider.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { GeneralPaymentTransactionsApiService } from '../api/general-payment-transactions-api.service';
import type { Payment } from '../records/payment';
import { PaymentTransactionsItemComponent } from './payment-transactions-item.component';

const COLUMNS = [
  'id',
  'created_at',
  'amount',
  'transaction_id',
  'source_member_account_transaction_id',
  'transaction[payment_method,currency,counter_party_bank_account_number,counter_party_bank_account_name,accounted_individually,accounted_at]',
  'source_member_account[name]',
];

/** All that has paid a payment, for a dialog of the staff's. */
@Component({
  selector: 'qor-payment-transactions-list',
  imports: [DividerComponent, LoadedComponent, PaymentTransactionsItemComponent],
  template: `
    <qor-loaded skeleton="textWithIcon" [of]="transactions">
      @for (transaction of transactions.value(); track transaction.id) {
        <qor-payment-transactions-item [payment]="payment()" [paymentTransaction]="transaction" />
        @if (!$last) {
          <qor-divider />
        }
      }
    </qor-loaded>
  `,
  styles: `
    :host {
      display: block;
      padding: var(--qor-space-4);
    }
  `,
})
export class PaymentTransactionsCompactListComponent {
  private readonly api = inject(GeneralPaymentTransactionsApiService);

  readonly payment = input.required<Payment>();

  protected readonly transactions = keepLoaded({
    params: computed(() => this.payment().id),
    load: (request, id) =>
      this.api.getAll({
        ...request,
        options: createDataGridOptions(
          withFilter('payment_id', FilterOperator.EQUAL, id),
          withRelations(['transaction', 'source_member_account']),
          withOnlyColumns(COLUMNS),
          withoutPagination,
          sortByCreatedDesc,
        ),
      }),
  });
}
