import { Injectable, inject } from '@angular/core';
import { type Observable, map } from 'rxjs';
import { dataOf } from '@core/api/base-api.service';
import { SKIP_FEEDBACK_INTERCEPTOR_HEADERS } from '@core/http/skip-feedback-interceptor-headers';
import type { PagedResponse } from '@core/query/paged-response';
import { Club } from '@core/records/club';
import { ClubGatewayClientService } from '@session/club-gateway/club-gateway-client.service';

export interface Position {
  latitude: number;
  longitude: number;
}

/** The clubs that everybody may find. */
@Injectable({ providedIn: 'root' })
export class PublicClubsApiService {
  private readonly gateway = inject(ClubGatewayClientService);

  /** The nearest first. A failure is the caller's alone. */
  getClosestClubs({ latitude, longitude }: Position): Observable<Club[]> {
    return this.gateway
      .send(null, {
        method: 'GET',
        endpoint: `public-clubs/distance/${latitude}/${longitude}`,
        ignoreInterceptors: SKIP_FEEDBACK_INTERCEPTOR_HEADERS,
      })
      .pipe(map(({ body }) => dataOf(body as PagedResponse | null).map((club) => new Club(club))));
  }
}
