import { Component } from '@angular/core';
import { AbstractBaseAdvancedDateRangeFilterComponent } from '@data-grid/filters/date-range/abstract-base-advanced-date-range-filter.component';
import { BaseAdvancedDateRangeFilterComponent } from '@data-grid/filters/date-range/base-advanced-date-range-filter.component';

/** Asks when events begin. */
@Component({
  selector: 'qor-range-from-filter',
  imports: [BaseAdvancedDateRangeFilterComponent],
  template: `<qor-base-advanced-date-range-filter [filterComponent]="this" />`,
})
export class RangeFromFilterComponent extends AbstractBaseAdvancedDateRangeFilterComponent {
  static override readonly relatedFilters = [['range_from']];

  readonly columnsName = RangeFromFilterComponent.relatedFilters[0];
  override isDatetime = true;
}
