import { Component, type TemplateRef, inject, viewChild } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import type { Observable } from 'rxjs';
import { PrettyCurrencyPipe } from '@core/i18n/pretty-currency.pipe';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { type DataGridModifier, withFilter, withOnlyColumns, withSort } from '@core/query/data-grid-modifiers';
import type { DataGridOptions } from '@core/query/data-grid-options';
import { FilterOperator } from '@core/query/filter-operator';
import type { PagedResponse } from '@core/query/paged-response';
import { CONTROL_SHELL_STYLES } from '@forms/controls/base/control-shell-styles';
import { BaseFulltextSelectControl } from '@forms/controls/fulltext-select/base-fulltext-select-control.component';
import { provideFulltextSelect } from '@forms/controls/fulltext-select/provide-fulltext-select';
import type { SelectControlOption } from '@forms/controls/select/select-control-option';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { TypedTemplateDirective } from '@kit/typed-template/typed-template.directive';
import { VersatileControlValueAccessorComponentRendererDirective } from '@kit/versatile/versatile-control-value-accessor-component-renderer.directive';
import { PaymentGroupsApiService } from '../api/payment-groups-api.service';
import { PaymentsApiModule } from '../api/payments-api.module';
import type { PaymentGroup } from '../records/payment-group';

/** Chooses the group that payments belong to; names repeat from year to year, so each stands with its amount. */
@Component({
  selector: 'qor-payment-group-id-control',
  imports: [
    ItemTextComponent,
    PaymentsApiModule,
    PrettyCurrencyPipe,
    TypedTemplateDirective,
    VersatileControlValueAccessorComponentRendererDirective,
  ],
  template: `
    <ng-container
      [qorVersatileControlValueAccessorComponentRenderer]="versatileComponentLoader"
      [qorVersatileControlValueAccessorComponentRendererParentComponent]="this"
    />
    <ng-template #option let-option [qorTypedTpl]="optionContext">
      <qor-item-text>
        {{ option.label }}
        @if (option.originalValue; as group) {
          ({{ group.amount | prettyCurrency: group.currency_id }})
        }
      </qor-item-text>
    </ng-template>
  `,
  styles: CONTROL_SHELL_STYLES,
  providers: [provideFulltextSelect(PaymentGroupIdControlComponent)],
})
export class PaymentGroupIdControlComponent extends BaseFulltextSelectControl<PaymentGroup, number> {
  private readonly paymentGroups = inject(PaymentGroupsApiService);
  private readonly optionTemplate = viewChild.required<TemplateRef<unknown>>('option');

  protected readonly optionContext!: { $implicit: SelectControlOption<number> & { originalValue?: PaymentGroup } };
  override readonly customOptionTemplate$ = toObservable(this.optionTemplate);

  override loadItems$(query: DataGridOptions): Observable<PagedResponse<PaymentGroup>> {
    return this.paymentGroups.getAllWithMeta(query);
  }

  override mapItemToOption(group: PaymentGroup): SelectControlOption<number> {
    return { value: group.id, label: group.name ?? '', originalValue: group };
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
