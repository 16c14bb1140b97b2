/*
 * Keeps a selection and writes it to the query as EQUAL for a single value or IN for several.
 * Assigning selectedValue is enough to do both.
 */
import { Component } from '@angular/core';
import type { Observable } from 'rxjs';
import { FilterOperator } from '@core/query/filter-operator';
import { BaseAdvancedDataGridFilterComponent } from '@data-grid/filters/base/base-advanced-data-grid-filter.component';
import type { SelectControlOption } from '@forms/controls/select/select-control-option';

/** Asks for one or several of a few values. */
@Component({ selector: 'qor-abstract-base-advanced-select-filter', template: '' })
export abstract class AbstractBaseAdvancedSelectFilterComponent extends BaseAdvancedDataGridFilterComponent {
  abstract readonly options$: Observable<readonly SelectControlOption[]>;
  isMultiple = false;

  private selection: unknown;

  get selectedValue(): unknown {
    return this.selection;
  }

  /** Writes at once. */
  set selectedValue(value: unknown) {
    this.selection = value;
    this.updateFilterValue();
  }

  updateFilterValue(): void {
    const { selection } = this;
    // Null becomes undefined here, but 0, false and an empty string are passed on as values.
    if (!this.isMultiple) this.filter.resolveFilter(this.columnsName, FilterOperator.EQUAL, selection ?? undefined);
    else if (Array.isArray(selection) && selection.length) {
      // An empty list or a value that is no list removes the filter instead.
      this.filter.resolveFilter(this.columnsName, FilterOperator.IN, selection);
    } else this.filter.removeFilter(this.columnsName);
  }

  protected override filterSet(): void {
    const entry = this.filter.findFilterByColumns(this.columnsName);
    // Goes through the setter, so the entry is also written back. Without an entry the selection
    // stays as it is.
    if (entry) this.selectedValue = entry.value;
  }
}
