import { Injectable } from '@angular/core';
import { type Observable, map, switchMap } from 'rxjs';
import { readByPost } from '@core/http/is-change';
import { QUIET_REQUEST_HEADERS } from '@core/http/quiet-request';
import { stableJson } from '@core/lib/stable-json';
import type { DataGridOptions } from '@core/query/data-grid-options';
import { BaseApiService } from './base-api.service';
import { DataApiResponse } from './data-api-response';
import { dataSourceCacheEndpoint } from './data-source-cache-endpoint';
import { ignoreInterceptorsHeaders } from './request-options';

/**
 * Asks for records of any kind, by its reference type: for selects whose records only the gateway knows. Those show
 * themselves what they can't have, so nothing else does: it would cover the form.
 */
@Injectable()
export class DataApiService extends BaseApiService {
  static readonly endpoint = 'data';

  readonly endpoint = DataApiService.endpoint;
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;

  getData(source: number | string, options: DataGridOptions): Observable<DataApiResponse> {
    const body = options.getParametersJSON();
    const headers = ignoreInterceptorsHeaders(QUIET_REQUEST_HEADERS);
    const endpoint = dataSourceCacheEndpoint(this.endpoint, source);
    return this.buildUrl(source).pipe(
      switchMap((url) =>
        this.apiCache.getOrStoreObservable(
          { endpoint, key: stableJson({ url, body }) },
          this.httpClient.post<unknown>(url, body, { headers, context: readByPost() }),
          this.cacheExpiration,
        ),
      ),
      map((answer) => new DataApiResponse(answer)),
    );
  }
}
