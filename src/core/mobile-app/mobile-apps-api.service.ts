import { Injectable, inject } from '@angular/core';
import { type Observable, map } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import { type RequestConfiguration, coerceRequestOptions } from '@core/api/request-options';
import { GATEWAY_API_ENVIRONMENT } from '@core/environment/gateway-api-environment.token';
import { concatWithOverlap } from '@core/lib/concat-with-overlap';
import { MobileAppCurrent } from './mobile-app-current';

@Injectable()
export class MobileAppsApiService extends BaseApiService {
  override readonly endpoint = 'mobile-apps/current';
  private readonly gateway = inject(GATEWAY_API_ENVIRONMENT);

  /** Asks the default gateway, whichever club is selected. */
  getMobileAppCurrent$(requestOptions?: RequestConfiguration): Observable<MobileAppCurrent | null> {
    const { httpOptions } = coerceRequestOptions(requestOptions);
    return this.get(concatWithOverlap(this.gateway.apiUrl, this.endpoint), httpOptions).pipe(
      map((record) => (record ? new MobileAppCurrent(record) : null)),
    );
  }
}
