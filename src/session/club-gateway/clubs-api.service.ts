import { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { type Observable, catchError, map } from 'rxjs';
import { gatewayMessageOf } from '@core/errors/gateway-message-of';
import { isWithoutAnswer } from '@core/errors/is-without-answer';
import { SKIP_ERROR_INTERCEPTOR_HEADERS } from '@core/http/skip-error-interceptor-headers';
import { Club } from '@core/records/club';
import { ClubGatewayClientService } from './club-gateway-client.service';
import { ClubNotFoundError } from './club-lookup-error';

@Injectable({ providedIn: 'root' })
export class ClubsApiService {
  private readonly gateway = inject(ClubGatewayClientService);

  /** Fails with `ClubNotFoundError` when the gateway refuses the code; without an answer the failure stays what it is. */
  getClubByAppCode(appCode: string): Observable<Club> {
    const endpoint = `mobile-app/clubs/${encodeURIComponent(appCode)}`;
    // The caller tells why there is no club; only a gateway out of order opens its own page.
    const ignoreInterceptors = [...SKIP_ERROR_INTERCEPTOR_HEADERS, 'X-Skip-ErrorForbiddenUnauthorizedInterceptor'];
    return this.gateway.send(null, { method: 'GET', endpoint, ignoreInterceptors }).pipe(
      map(({ body }) => new Club(body)),
      catchError((error: unknown) => {
        const isRefusal = error instanceof HttpErrorResponse && !isWithoutAnswer(error);
        throw isRefusal ? new ClubNotFoundError(gatewayMessageOf(error) ?? '') : error;
      }),
    );
  }
}
