import { Injectable } from '@angular/core';
import { type Observable, map, switchMap } from 'rxjs';
import { stableJson } from '@core/lib/stable-json';
import type { DataGridOptions } from '@core/query/data-grid-options';
import { BaseApiService } from './base-api.service';
import { DataApiResponse } from './data-api-response';
import { dataSourceCacheEndpoint } from './data-source-cache-endpoint';

/** Asks for records of any kind, by its reference type: for selects whose records only the gateway knows. */
@Injectable()
export class DataApiService extends BaseApiService {
  static readonly endpoint = 'data';

  readonly endpoint = DataApiService.endpoint;
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;

  getData(source: number | string, options: DataGridOptions): Observable<DataApiResponse> {
    const body = options.getParametersJSON();
    const endpoint = dataSourceCacheEndpoint(this.endpoint, source);
    return this.buildUrl(source).pipe(
      switchMap((url) =>
        this.apiCache.getOrStoreObservable(
          { endpoint, key: stableJson({ url, body }) },
          this.httpClient.post<unknown>(url, body),
          this.cacheExpiration,
        ),
      ),
      map((answer) => new DataApiResponse(answer)),
    );
  }
}
