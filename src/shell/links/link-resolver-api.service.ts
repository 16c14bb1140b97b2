import { Injectable } from '@angular/core';
import { type Observable, map, switchMap, take } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import { ignoreInterceptorsHeaders } from '@core/api/request-options';
import { SKIP_FEEDBACK_INTERCEPTOR_HEADERS } from '@core/http/skip-feedback-interceptor-headers';

/** Counts the links that are opened. */
@Injectable()
export class LinkResolverApiService extends BaseApiService {
  override readonly endpoint = 'statistics/links';

  collectValidLink(linkUrl: string): Observable<void> {
    const headers = ignoreInterceptorsHeaders(SKIP_FEEDBACK_INTERCEPTOR_HEADERS);
    return this.buildUrl().pipe(
      take(1),
      switchMap((url) => this.httpClient.post(url, { link_url: linkUrl }, { headers })),
      map(() => undefined),
    );
  }
}
