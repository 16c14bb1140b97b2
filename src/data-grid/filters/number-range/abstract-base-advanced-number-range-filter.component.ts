/*
 * Keeps two bounds and writes them together, as a lower and an upper entry.
 */
import { Component } from '@angular/core';
import { FilterOperator } from '@core/query/filter-operator';
import { BaseAdvancedDataGridFilterComponent } from '@data-grid/filters/base/base-advanced-data-grid-filter.component';

/** Asks for numbers from one to another. A bound of 0 counts as open, and so do missing ones. */
@Component({ selector: 'qor-abstract-base-advanced-number-range-filter', template: '' })
export abstract class AbstractBaseAdvancedNumberRangeFilterComponent extends BaseAdvancedDataGridFilterComponent {
  /**
   * Limits for the controls, not for the query; an infinite one means no limit.
   */
  fromMin = -Infinity;
  fromMax = Infinity;
  toMin = -Infinity;
  toMax = Infinity;
  step = 1;

  from: number | null = null;
  to: number | null = null;

  updateFilterValue(): void {
    // With from 0 and to 10, the lower entry gets undefined and the upper one 10.
    this.replaceEntries(
      [FilterOperator.GREATER_THAN_EQUAL, this.from || undefined],
      [FilterOperator.LESS_THAN_EQUAL, this.to || undefined],
    );
  }

  /**
   * A missing entry reads as null. Both bounds are then written back in the form above.
   */
  protected override filterSet(): void {
    this.from = (this.valueOf(FilterOperator.GREATER_THAN_EQUAL) as number | undefined) ?? null;
    this.to = (this.valueOf(FilterOperator.LESS_THAN_EQUAL) as number | undefined) ?? null;
    this.updateFilterValue();
  }
}
