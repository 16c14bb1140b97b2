import type { DateRange } from '@core/values/date-range';
import type { DataViewExportHandlersOptions } from '@data-grid/views/data-view-export-handlers-options';
import type { ExportHandlerChoice } from '@data-grid/export/export-handler-choice';

/** Which events, or whose attendance at them, go into a file. */
export interface EventsExport extends ExportHandlerChoice {
  dataView: DataViewExportHandlersOptions;
  teamIds: readonly number[];
  range: DateRange;
}
