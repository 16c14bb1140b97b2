import { InjectionToken } from '@angular/core';
import type { Observable } from 'rxjs';
import type { EntityClass } from '@core/lib/nested-factory';
import type { DataGridModifier } from '@core/query/data-grid-modifiers';
import type { DataGridOptions } from '@core/query/data-grid-options';
import type { AdvancedFilterDefinition } from '@data-grid/add-ons/advanced-filters/advanced-filter-definition';
import type { DataGridBulkAction } from '@data-grid/add-ons/bulk-actions/data-grid-bulk-action';
import type {
  AggregationFragmentDataGridStatistic,
  DataGridStatisticsFn,
} from '@data-grid/dynamic-grid/statistics/data-grid-statistic';
import type { DynamicDataViewDataItem } from '@data-grid/schemas/records/dynamic-data-view-data-item';
import type { TableRowAction } from '@data-grid/table/table-row-action';
import type { DataViewType } from '@data-grid/views/data-view-type';
import type { canPermissionFilterModifier } from '@session/permissions/can-permission-filter-modifier';

/** What the page around a data view decides. Only what has no question mark is needed. */
export interface DynamicDataViewOptions {
  /** The schema of the view; saved views belong to it as well. */
  DYNAMIC_DATA_VIEW_NAME: string;
  /** The type of the record that a row stands for. */
  DATA_ITEM_REFERENCE_TYPE: number;
  /** Where the phone keeps how the view was left. Without it nothing is kept or saved. */
  FE_UNIQUE_DATA_VIEW_NAME?: string;
  /** Offers exports. */
  EXPORT_DATA_VIEW_NAME?: `${DataViewType}`;
  /** Columns that the page needs in every row, visible or not. */
  ALWAYS_LOADED_PROPERTIES?: readonly string[];
  ALLOW_FULLTEXT_AMONG_DELETED?: boolean;
  /** Reads what comes with a row beside its columns. */
  EXTRA_DATA_PAYLOAD_MODEL?: EntityClass;
  TABLE_ROW_ACTIONS?: readonly TableRowAction<DynamicDataViewDataItem>[];
  /** The right that a row needs to be shown; "read" unless told otherwise. */
  FILTER_BY_PERMISSION_TYPE?: Parameters<typeof canPermissionFilterModifier>[0];
  /** Loads the rows again when one of the tests says yes to those on the screen. */
  SHOULD_RELOAD_DATA$?: Observable<(rows: readonly DynamicDataViewDataItem[]) => boolean>;
  DISABLE_REMOTE_DATA_VIEWS?: boolean;

  /** The query with which the view begins; the schema adds columns and sorting. */
  createDefaultOptions(): DataGridOptions;
  getAdvancedFilters$?(): Observable<readonly AdvancedFilterDefinition[]>;
  getBulkActions$?(): Observable<readonly DataGridBulkAction[]>;
  /** Change the first query and every request. */
  getAdditionalQueryBuilderModifiers$?(): Observable<readonly DataGridModifier[]>;
  getDataGridStatisticsFn$?: DataGridStatisticsFn;
  /** Adapts a restored query to the figure that was chosen when the view was left. */
  afterViewLoadedSelectedDataGridStatistic?(
    options: DataGridOptions,
    fragment: string,
    statistic: AggregationFragmentDataGridStatistic,
  ): DataGridOptions;
  dataGridStatisticsFragmentObserverFn$?(): Observable<string | null>;
}

/** The component that holds a data view provides itself here. */
export const DYNAMIC_DATA_VIEW = new InjectionToken<DynamicDataViewOptions>('DYNAMIC_DATA_VIEW');
