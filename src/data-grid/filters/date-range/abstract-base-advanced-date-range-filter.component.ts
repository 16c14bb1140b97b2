/*
 * Turns two optional days into a lower and an upper bound on the filtered fields. Opening reads
 * both bounds into `from` and `to` and writes them back; later a control sets a day and calls
 * `updateFilterValue`, which replaces all entries of the fields.
 */
import { Component } from '@angular/core';
import { endOfDay } from 'date-fns/endOfDay';
import { startOfDay } from 'date-fns/startOfDay';
import { castToDate } from '@core/lib/cast-to-date';
import { formatWireDate, formatWireDateTime } from '@core/lib/format-wire-date';
import { FilterOperator } from '@core/query/filter-operator';
import { BaseAdvancedDataGridFilterComponent } from '@data-grid/filters/base/base-advanced-data-grid-filter.component';

/** Asks for dates from one day to another; either end may stay open. */
@Component({ selector: 'qor-abstract-base-advanced-date-range-filter', template: '' })
export abstract class AbstractBaseAdvancedDateRangeFilterComponent extends BaseAdvancedDataGridFilterComponent {
  /** The fields hold a time as well: the range then covers both days as a whole. */
  isDatetime = false;

  from: Date | null = null;
  to: Date | null = null;

  updateFilterValue(): void {
    this.replaceEntries(...this.rangeEntries());
  }

  /**
   * An open end gives no entry, so two open ends clear the fields. For 31 March 2024 as `to`, a
   * date field gets `2024-03-31` and a field with a time `2024-03-31 23:59:59`.
   */
  protected rangeEntries(): (readonly [FilterOperator, string])[] {
    const { from, to, isDatetime } = this;
    return [
      ...(from
        ? ([
            [
              FilterOperator.GREATER_THAN_EQUAL,
              isDatetime ? formatWireDateTime(startOfDay(from)) : formatWireDate(from),
            ],
          ] as const)
        : []),
      ...(to
        ? ([
            [FilterOperator.LESS_THAN_EQUAL, isDatetime ? formatWireDateTime(endOfDay(to)) : formatWireDate(to)],
          ] as const)
        : []),
    ];
  }

  protected override filterSet(): void {
    // Both ends must be read before the write below, which removes the entries they come from.
    this.from = this.dateOf(FilterOperator.GREATER_THAN_EQUAL);
    this.to = this.dateOf(FilterOperator.LESS_THAN_EQUAL);
    this.updateFilterValue();
  }

  private dateOf(operator: FilterOperator): Date | null {
    const value = this.valueOf(operator);
    return value ? castToDate(value) : null;
  }
}
