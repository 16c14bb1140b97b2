/*
 * Lets the shared date range controls work on the updated_at column, with this component as the
 * filter that they read and change.
 */
import { Component } from '@angular/core';
import { AbstractBaseAdvancedDateRangeFilterComponent } from '@data-grid/filters/date-range/abstract-base-advanced-date-range-filter.component';
import { BaseAdvancedDateRangeFilterComponent } from '@data-grid/filters/date-range/base-advanced-date-range-filter.component';

/** Asks when records were updated. */
@Component({
  selector: 'qor-updated-at-filter',
  imports: [BaseAdvancedDateRangeFilterComponent],
  template: `<qor-base-advanced-date-range-filter [filterComponent]="this" />`,
})
export class UpdatedAtFilterComponent extends AbstractBaseAdvancedDateRangeFilterComponent {
  static override readonly relatedFilters = [['updated_at']];

  /**
   * The first item of the static list, ['updated_at'], so both stay the same.
   */
  readonly columnsName = UpdatedAtFilterComponent.relatedFilters[0];
  override isDatetime = true;
}
