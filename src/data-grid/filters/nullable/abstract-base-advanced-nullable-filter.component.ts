/*
 * Turns one boolean into a comparison with null: true becomes NOT_EQUAL null, false becomes EQUAL
 * null.
 */
import { Component } from '@angular/core';
import { FilterNullValue, FilterOperator } from '@core/query/filter-operator';
import { BaseAdvancedDataGridFilterComponent } from '@data-grid/filters/base/base-advanced-data-grid-filter.component';

/** Asks whether a field is filled in. */
@Component({ selector: 'qor-abstract-base-advanced-nullable-filter', template: '' })
export abstract class AbstractBaseAdvancedNullableFilterComponent extends BaseAdvancedDataGridFilterComponent {
  /** Translation keys. */
  label = 'shared.data_grid/actions.toggle_filter.val';
  /**
   * Key for the negative side of the toggle; the template falls back to label.
   */
  nullEqualLabel?: string;

  /** True asks for filled-in fields. */
  value = true;

  updateFilterValue(): void {
    this.replaceEntries([this.value ? FilterOperator.NOT_EQUAL : FilterOperator.EQUAL, FilterNullValue.null]);
  }

  /**
   * With no entry yet, value becomes true and is written at once, so the filter starts as
   * NOT_EQUAL null.
   */
  protected override filterSet(): void {
    const entry = this.filter.findFilterByColumns(this.columnsName);
    this.value = !entry || entry.operator === FilterOperator.NOT_EQUAL;
    this.updateFilterValue();
  }
}
