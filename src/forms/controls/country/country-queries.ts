import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withOnlyColumns, withSort } from '@core/query/data-grid-modifiers';
import type { DataGridOptions } from '@core/query/data-grid-options';

/** Countries near the club come first, each group by name. */
export function queryCountries(columns: readonly string[]): DataGridOptions {
  return createDataGridOptions(
    withSort('name', 'ascend'),
    withSort('relevant_area', 'ascend'),
    withOnlyColumns(columns),
  );
}
