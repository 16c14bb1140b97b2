import { Component } from '@angular/core';
import { FilterOperator } from '@core/query/filter-operator';
import { AbstractBaseAdvancedNullableFilterComponent } from '@data-grid/filters/nullable/abstract-base-advanced-nullable-filter.component';

/** The type of an amount that an event doesn't have. */
const NONE = 0;

/** Asks whether events have an amount of some kind. A new filter asks for those that have none. */
@Component({ selector: 'qor-base-amount-filter', template: '' })
export abstract class BaseAmountFilterComponent extends AbstractBaseAdvancedNullableFilterComponent {
  override value = false;

  override updateFilterValue(): void {
    this.replaceEntries([this.value ? FilterOperator.NOT_EQUAL : FilterOperator.EQUAL, NONE]);
  }

  protected override filterSet(): void {
    this.value = this.filter.findFilterByColumns(this.columnsName)?.operator === FilterOperator.NOT_EQUAL;
    this.updateFilterValue();
  }
}
