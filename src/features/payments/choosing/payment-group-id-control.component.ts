import { Component, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import { PrettyCurrencyService } from '@core/i18n/pretty-currency.service';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { type DataGridModifier, withFilter, withOnlyColumns, withSort } from '@core/query/data-grid-modifiers';
import type { DataGridOptions } from '@core/query/data-grid-options';
import { FilterOperator } from '@core/query/filter-operator';
import type { PagedResponse } from '@core/query/paged-response';
import { CONTROL_SHELL_STYLES } from '@forms/controls/base/control-shell-styles';
import { CONTROL_SHELL_TEMPLATE } from '@forms/controls/base/control-shell-template';
import { BaseFulltextSelectControl } from '@forms/controls/fulltext-select/base-fulltext-select-control.component';
import { provideFulltextSelect } from '@forms/controls/fulltext-select/provide-fulltext-select';
import type { SelectControlOption } from '@forms/controls/select/select-control-option';
import { VersatileControlValueAccessorComponentRendererDirective } from '@kit/versatile/versatile-control-value-accessor-component-renderer.directive';
import { PaymentGroupsApiService } from '../api/payment-groups-api.service';
import { PaymentsApiModule } from '../api/payments-api.module';
import type { PaymentGroup } from '../records/payment-group';

/** Chooses the group that payments belong to; names repeat from year to year, so each stands with its amount. */
@Component({
  selector: 'qor-payment-group-id-control',
  imports: [PaymentsApiModule, VersatileControlValueAccessorComponentRendererDirective],
  template: CONTROL_SHELL_TEMPLATE,
  styles: CONTROL_SHELL_STYLES,
  providers: [provideFulltextSelect(PaymentGroupIdControlComponent)],
})
export class PaymentGroupIdControlComponent extends BaseFulltextSelectControl<PaymentGroup, number> {
  private readonly paymentGroups = inject(PaymentGroupsApiService);
  private readonly currencies = inject(PrettyCurrencyService);

  override loadItems$(query: DataGridOptions): Observable<PagedResponse<PaymentGroup>> {
    return this.paymentGroups.getAllWithMeta(query);
  }

  override mapItemToOption(group: PaymentGroup): SelectControlOption<number> {
    const amount = this.currencies.getValueWithCurrency(group.amount, group.currency_id);
    return { value: group.id, label: `${group.name ?? ''} (${amount})`, originalValue: group };
  }

  override getInitialDataGridOptions(): DataGridOptions {
    return createDataGridOptions(
      withSort('created_at', 'descend'),
      withOnlyColumns(['id', 'name', 'amount', 'currency_id']),
    );
  }

  override createQueryModifiersForFulltext(text: string): readonly DataGridModifier[] {
    return [withFilter('name', FilterOperator.CONTAINS, text)];
  }
}
