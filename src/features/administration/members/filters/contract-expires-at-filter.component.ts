import { Component } from '@angular/core';
import { AbstractBaseAdvancedNullableDateRangeFilterComponent } from '@data-grid/filters/nullable-date-range/abstract-base-advanced-nullable-date-range-filter.component';
import { BaseAdvancedNullableDateRangeFilterComponent } from '@data-grid/filters/nullable-date-range/base-advanced-nullable-date-range-filter.component';

/** Asks when contracts end. */
@Component({
  selector: 'qor-contract-expires-at-filter',
  imports: [BaseAdvancedNullableDateRangeFilterComponent],
  template: `<qor-base-advanced-nullable-date-range-filter [filterComponent]="this" />`,
})
export class ContractExpiresAtFilterComponent extends AbstractBaseAdvancedNullableDateRangeFilterComponent {
  static override readonly relatedFilters = [['contract_expires_at']];

  readonly columnsName = ContractExpiresAtFilterComponent.relatedFilters[0];
  readonly isNotNullLabel = 'shared/labels.set.val';
  readonly isNullLabel = 'shared/labels.not_set.val';
}
