/*
 * Keeps one boolean as an equality entry of the grid's filter, true when there is no entry for its
 * fields. Opening reads the entry and writes it straight back, so the filter says what the switch
 * shows.
 */
import { Component } from '@angular/core';
import { FilterOperator } from '@core/query/filter-operator';
import { BaseAdvancedDataGridFilterComponent } from '@data-grid/filters/base/base-advanced-data-grid-filter.component';

/** Asks for yes or no. */
@Component({ selector: 'qor-abstract-base-advanced-boolean-filter', template: '' })
export abstract class AbstractBaseAdvancedBooleanFilterComponent extends BaseAdvancedDataGridFilterComponent {
  /** Translation keys. */
  label = 'shared.data_grid/actions.toggle_filter.val';
  /**
   * Without it the switch shows `label` for both states.
   */
  falsyLabel?: string;

  value = true;

  updateFilterValue(): void {
    this.filter.resolveFilter(this.columnsName, FilterOperator.EQUAL, this.value);
  }

  protected override filterSet(): void {
    const entry = this.filter.findFilterByColumns(this.columnsName);
    this.value = entry ? !!entry.value : true;
    this.updateFilterValue();
  }
}
