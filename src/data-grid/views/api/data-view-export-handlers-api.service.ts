import { Injectable } from '@angular/core';
import { type Observable, switchMap } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import { ignoreInterceptorsHeaders } from '@core/api/request-options';
import { QUIET_REQUEST_HEADERS } from '@core/http/quiet-request';
import type { PagedResponse } from '@core/query/paged-response';
import type { DataViewExportHandlersOptions } from '../data-view-export-handlers-options';
import { DataViewExportHandler } from '../records/data-view-export-handler';
import { dataViewExportsUrl } from './data-view-exports-url';

@Injectable()
export class DataViewExportHandlersApiService extends BaseApiService {
  readonly endpoint = 'exports';
  override readonly cacheEnabled = true;

  /** Quietly: they are chosen in a dialog, and the page below stays. */
  getAvailableHandlers(options: DataViewExportHandlersOptions): Observable<DataViewExportHandler[]> {
    const headers = ignoreInterceptorsHeaders(QUIET_REQUEST_HEADERS);
    return this.buildUrl().pipe(
      switchMap((url) => this.get<PagedResponse>(dataViewExportsUrl(url, options), { headers })),
      this.toArrayOf(DataViewExportHandler),
    );
  }
}
