/*
 * Carries the export form's choice, handler and format, to the export.
 */
import type { DataViewExportHandler } from '@data-grid/views/records/data-view-export-handler';

export interface ExportHandlerChoice {
  exportHandler: DataViewExportHandler | null;
  /** Such as "xlsx". */
  fileType: string | null;
}
