/*
 * Offers the shared date range controls for the created_at column, passing itself to them as the
 * filter to work on.
 */
import { Component } from '@angular/core';
import { AbstractBaseAdvancedDateRangeFilterComponent } from '@data-grid/filters/date-range/abstract-base-advanced-date-range-filter.component';
import { BaseAdvancedDateRangeFilterComponent } from '@data-grid/filters/date-range/base-advanced-date-range-filter.component';

/** Asks when records were created. */
@Component({
  selector: 'qor-created-at-filter',
  imports: [BaseAdvancedDateRangeFilterComponent],
  template: `<qor-base-advanced-date-range-filter [filterComponent]="this" />`,
})
export class CreatedAtFilterComponent extends AbstractBaseAdvancedDateRangeFilterComponent {
  static override readonly relatedFilters = [['created_at']];

  /**
   * Taken from the static list, so the column is named in one place: this is ['created_at'].
   */
  readonly columnsName = CreatedAtFilterComponent.relatedFilters[0];
  override isDatetime = true;
}
