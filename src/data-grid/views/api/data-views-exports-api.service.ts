import { Injectable } from '@angular/core';
import { type Observable, map, switchMap, take } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import type { DataGridOptions, DataViewJson } from '@core/query/data-grid-options';
import type { DataViewExportHandlersOptions } from '../data-view-export-handlers-options';
import { dataViewExportsUrl } from './data-view-exports-url';

/** What is exported, and how. */
export interface DataViewExportArguments {
  dataViewExportHandlersOptions: DataViewExportHandlersOptions;
  /** Without a query the gateway exports everything. */
  options?: DataGridOptions;
  /** Such as "xlsx". */
  fileType: string;
  /** The id of an export handler. */
  exportType?: string;
}

interface ExportBody {
  type: string;
  parameters: DataViewJson | { data_view_id: number } | null;
  format: { type: string };
}

/** Lets the gateway write a grid into a file; each stream gives the file's address. */
@Injectable()
export class DataViewsExportsApiService extends BaseApiService {
  readonly endpoint = 'exports';

  exportDataView({
    dataViewExportHandlersOptions,
    options,
    fileType,
    exportType = 'general',
  }: DataViewExportArguments): Observable<string> {
    const parameters = options?.getInDataViewJSON() ?? null;
    return this.executeExportDataView(dataViewExportHandlersOptions, {
      type: exportType,
      parameters,
      format: { type: fileType },
    });
  }

  /** Exports a saved view. */
  exportRemoteDataView(options: DataViewExportHandlersOptions, dataViewId: number, format: string): Observable<string> {
    return this.executeExportDataView(options, {
      type: 'data_view',
      parameters: { data_view_id: dataViewId },
      format: { type: format },
    });
  }

  executeExportDataView(options: DataViewExportHandlersOptions, body: ExportBody): Observable<string> {
    return this.buildUrl().pipe(
      take(1),
      switchMap((url) => this.httpClient.post<{ url: string }>(dataViewExportsUrl(url, options), body)),
      map(({ url }) => url),
    );
  }
}
