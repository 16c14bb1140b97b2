import { Component, input } from '@angular/core';
import { PrettyCurrencyPipe } from '@core/i18n/pretty-currency.pipe';
import { TableBodyDirective } from '@data-grid/table/table-templates';
import { TableComponent } from '@data-grid/table/table.component';
import type { Discount } from '../records/discount';

/** Discounts with the staff's notes about them. */
@Component({
  selector: 'qor-simple-discounts-table',
  imports: [PrettyCurrencyPipe, TableBodyDirective, TableComponent],
  template: `
    <qor-table [data]="discounts() ?? []">
      <ng-template let-discount qorTableBody [typeDef]="discountType">
        <td class="amount">
          <b>{{ discount.amount | prettyCurrency: currency() }}</b>
          @if (discount.percentage) {
            <small>{{ discount.percentage }}&nbsp;%</small>
          }
          @if (discount.internal_note) {
            <small>{{ discount.internal_note }}</small>
          }
        </td>
        <td class="label">{{ discount.label }}</td>
      </ng-template>
    </qor-table>
  `,
  styles: `
    td {
      vertical-align: top;
      white-space: normal;
    }

    .amount {
      flex: 0 0 30%;
      justify-content: flex-end;
      width: 30%;
      text-align: end;
    }

    .label {
      flex: 1;
      overflow-wrap: anywhere;
    }

    small {
      display: block;
      color: var(--theme-color-medium-text);
    }
  `,
})
export class SimpleDiscountsTableComponent {
  readonly discounts = input<readonly Discount[] | null>();
  readonly currency = input<string | null>();

  protected readonly discountType!: Discount;
}
