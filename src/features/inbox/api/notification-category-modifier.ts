import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { noModifier, sortByCreatedDesc, withFilter, withPagination } from '@core/query/data-grid-modifiers';
import type { DataGridOptions } from '@core/query/data-grid-options';
import { FilterNullValue, FilterOperator } from '@core/query/filter-operator';

/** A category of notifications by its number, or all of them, or those that are unread. */
export interface NotificationCategoryChoice {
  value: number | 'all' | 'new';
}

/** The newest notifications of a choice. */
export function notificationCategoryModifier({ value }: NotificationCategoryChoice, perPage?: number): DataGridOptions {
  const ofCategory =
    typeof value === 'number'
      ? withFilter('category', FilterOperator.EQUAL, value)
      : value === 'new'
        ? withFilter('read_at', FilterOperator.EQUAL, FilterNullValue.null)
        : noModifier;
  return createDataGridOptions(withPagination(perPage), sortByCreatedDesc, ofCategory);
}
