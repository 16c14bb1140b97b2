import { Injectable } from '@angular/core';
import { type Observable, map, switchMap, take } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import { ignoreInterceptorsHeaders } from '@core/api/request-options';
import { QUIET_REQUEST_HEADERS } from '@core/http/quiet-request';
import { ClubContentImage } from '../records/club-content-image';
import type { ClubContentImagePlacement } from './club-content-image-placement';

@Injectable()
export class ClubContentImagesApiService extends BaseApiService {
  readonly endpoint = 'ppc-banners';

  /** Null where the gateway has none for the place. */
  getSingle(placement: ClubContentImagePlacement): Observable<ClubContentImage | null> {
    const headers = ignoreInterceptorsHeaders(QUIET_REQUEST_HEADERS);
    return this.buildUrl(placement).pipe(
      take(1),
      switchMap((url) => this.httpClient.get(url, { headers, observe: 'response' })),
      map(({ status, body }) => (status === 204 ? null : new ClubContentImage(body))),
    );
  }
}
