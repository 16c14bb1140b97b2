import { Injectable } from '@angular/core';
import { type Observable, map, switchMap, take } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import { ignoreInterceptorsHeaders } from '@core/api/request-options';
import { QUIET_REQUEST_HEADERS } from '@core/http/quiet-request';

/** Counts the links that are opened. */
@Injectable()
export class LinkResolverApiService extends BaseApiService {
  override readonly endpoint = 'statistics/links';

  collectValidLink(linkUrl: string): Observable<void> {
    const headers = ignoreInterceptorsHeaders(QUIET_REQUEST_HEADERS);
    return this.buildUrl().pipe(
      take(1),
      switchMap((url) => this.httpClient.post(url, { link_url: linkUrl }, { headers })),
      map(() => undefined),
    );
  }
}
