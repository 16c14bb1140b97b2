import { Injectable, inject } from '@angular/core';
import { type Observable, of } from 'rxjs';
import { ReadApiService } from '@core/api/read-api.service';
import { GATEWAY_API_ENVIRONMENT } from '@core/environment/gateway-api-environment.token';
import { joinUrl } from '@core/lib/join-url';
import { Club } from '@core/records/club';

/** The directory of the clubs that use this app. */
@Injectable()
export class PublicClubsByAppApiService extends ReadApiService<Club> {
  readonly endpoint = 'public-clubs/app';
  readonly model = Club;
  override readonly cacheEnabled = true;
  private readonly gateway = inject(GATEWAY_API_ENVIRONMENT);

  /** The default gateway knows them all, whichever club is selected. */
  override buildUrl(): Observable<string> {
    return of(joinUrl(this.gateway.apiUrl, this.endpoint));
  }
}
