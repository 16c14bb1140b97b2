import { joinUrl } from '@core/lib/join-url';
import type { DataViewExportHandlersOptions } from '../data-view-export-handlers-options';

/** Where the exports of a grid, or of one of its records, are found. */
export function dataViewExportsUrl(endpointUrl: string, { dataView, modelId }: DataViewExportHandlersOptions): string {
  return joinUrl(endpointUrl, dataView, ...(modelId ? [String(modelId)] : []));
}
