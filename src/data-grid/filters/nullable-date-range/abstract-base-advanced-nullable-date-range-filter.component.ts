/*
 * Extends a date range filter with a toggle for having a date at all. The state becomes entries of
 * the query: EQUAL null when the toggle is off, the range when it has entries, NOT_EQUAL null
 * otherwise.
 */
import { Component } from '@angular/core';
import { FilterNullValue, FilterOperator } from '@core/query/filter-operator';
import { AbstractBaseAdvancedDateRangeFilterComponent } from '@data-grid/filters/date-range/abstract-base-advanced-date-range-filter.component';

/** Asks for dates within a range, for any date at all, or for none. */
@Component({ selector: 'qor-abstract-base-advanced-nullable-date-range-filter', template: '' })
export abstract class AbstractBaseAdvancedNullableDateRangeFilterComponent extends AbstractBaseAdvancedDateRangeFilterComponent {
  /** Translation keys. */
  abstract readonly isNotNullLabel: string;
  abstract readonly isNullLabel: string;

  isNotNull = true;

  override updateFilterValue(): void {
    const range = this.rangeEntries();
    if (!this.isNotNull) this.replaceEntries([FilterOperator.EQUAL, FilterNullValue.null]);
    else if (range.length) this.replaceEntries(...range);
    else this.replaceEntries([FilterOperator.NOT_EQUAL, FilterNullValue.null]);
  }

  /**
   * Sets the toggle before the inherited reading, so that it is already right should that write
   * the filter. Without an EQUAL null entry it is on.
   */
  protected override filterSet(): void {
    this.isNotNull = this.valueOf(FilterOperator.EQUAL) !== FilterNullValue.null;
    super.filterSet();
  }
}
