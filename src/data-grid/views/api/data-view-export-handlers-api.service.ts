import { Injectable } from '@angular/core';
import { type Observable, switchMap } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import type { PagedResponse } from '@core/query/paged-response';
import type { DataViewExportHandlersOptions } from '../data-view-export-handlers-options';
import { DataViewExportHandler } from '../records/data-view-export-handler';
import { dataViewExportsUrl } from './data-view-exports-url';

@Injectable()
export class DataViewExportHandlersApiService extends BaseApiService {
  readonly endpoint = 'exports';
  override readonly cacheEnabled = true;

  getAvailableHandlers(options: DataViewExportHandlersOptions): Observable<DataViewExportHandler[]> {
    return this.buildUrl().pipe(
      switchMap((url) => this.get<PagedResponse>(dataViewExportsUrl(url, options))),
      this.toArrayOf(DataViewExportHandler),
    );
  }
}
