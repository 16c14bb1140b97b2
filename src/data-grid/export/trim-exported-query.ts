/*
 * Builds the query that goes with an export: it applies the extra modifiers, then resets each part
 * that the handler says it cannot use.
 */
import { createDataGridOptions, modifyDataGridOptions } from '@core/query/create-data-grid-options';
import { DataGridFilter } from '@core/query/data-grid-filter';
import type { DataGridModifier } from '@core/query/data-grid-modifiers';
import type { DataGridOptions } from '@core/query/data-grid-options';
import { DataGridSorter } from '@core/query/data-grid-sorter';
import type { DataViewExportHandler } from '@data-grid/views/records/data-view-export-handler';

/** A copy of the query with what the export handler respects of it. */
export function trimExportedQuery(
  query: DataGridOptions | null | undefined,
  modifiers: readonly DataGridModifier[] = [],
  handler: DataViewExportHandler | null,
): DataGridOptions | undefined {
  if (!query && !modifiers.length) return undefined;
  const options = query ? modifyDataGridOptions(query, ...modifiers) : createDataGridOptions(...modifiers);
  // Runs after the modifiers, so a filter added by one of them is dropped too. Only an explicit
  // `false` counts: an undefined flag or a missing handler keeps the part.
  if (handler?.can_use_filtering === false) options.filter = new DataGridFilter();
  if (handler?.can_use_properties === false) options.visibleCells = undefined;
  if (handler?.can_use_sorting === false) options.sorter = new DataGridSorter();
  return options;
}
