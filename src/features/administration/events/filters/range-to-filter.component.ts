import { Component } from '@angular/core';
import { AbstractBaseAdvancedDateRangeFilterComponent } from '@data-grid/filters/date-range/abstract-base-advanced-date-range-filter.component';
import { BaseAdvancedDateRangeFilterComponent } from '@data-grid/filters/date-range/base-advanced-date-range-filter.component';

/** Asks when events end. */
@Component({
  selector: 'qor-range-to-filter',
  imports: [BaseAdvancedDateRangeFilterComponent],
  template: `<qor-base-advanced-date-range-filter [filterComponent]="this" />`,
})
export class RangeToFilterComponent extends AbstractBaseAdvancedDateRangeFilterComponent {
  static override readonly relatedFilters = [['range_to']];

  readonly columnsName = RangeToFilterComponent.relatedFilters[0];
  override isDatetime = true;
}
