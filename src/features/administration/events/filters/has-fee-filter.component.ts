import { Component } from '@angular/core';
import { BaseAdvancedNullableFilterComponent } from '@data-grid/filters/nullable/base-advanced-nullable-filter.component';
import { BaseAmountFilterComponent } from './base-amount-filter.component';

/** Asks whether it costs something to take part. */
@Component({
  selector: 'qor-has-fee-filter',
  imports: [BaseAdvancedNullableFilterComponent],
  template: `<qor-base-advanced-nullable-filter [filterComponent]="this" />`,
})
export class HasFeeFilterComponent extends BaseAmountFilterComponent {
  static override readonly relatedFilters = [['fee_type']];

  readonly columnsName = HasFeeFilterComponent.relatedFilters[0];
  override readonly label = 'modules.events.filters/has_fee.labels.positive.val';
  override readonly nullEqualLabel = 'modules.events.filters/has_fee.labels.negative.val';
}
