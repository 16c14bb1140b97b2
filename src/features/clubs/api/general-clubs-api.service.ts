import { Injectable, inject } from '@angular/core';
import { type Observable, catchError, defaultIfEmpty, map, of } from 'rxjs';
import { SKIP_FEEDBACK_INTERCEPTOR_HEADERS } from '@core/http/skip-feedback-interceptor-headers';
import { Club } from '@core/records/club';
import { ClubGatewayClientService } from '@session/club-gateway/club-gateway-client.service';

/** The public record of any club, selected or not. */
@Injectable({ providedIn: 'root' })
export class GeneralClubsApiService {
  private readonly gateway = inject(ClubGatewayClientService);

  /** Null when there is no such club, or no answer: the caller knows what to tell the user. */
  getClubByUUIDAndId(clubId: number, clubUUID: string, environmentType?: string | null): Observable<Club | null> {
    return this.gateway
      .send(
        { clubId, clubUUID, environmentType },
        {
          method: 'GET',
          endpoint: `clubs/${clubId}/${encodeURIComponent(clubUUID)}`,
          ignoreInterceptors: SKIP_FEEDBACK_INTERCEPTOR_HEADERS,
        },
      )
      .pipe(
        // Links name clubs, too: what comes for a made-up one must not be taken for a club and stored.
        map(({ body }) => new Club(body)),
        map((club) => (club.id === clubId && club.uuid ? club : null)),
        defaultIfEmpty(null),
        catchError(() => of(null)),
      );
  }
}
