import { Injectable, NgModule } from '@angular/core';
import { type Observable, catchError, map, switchMap, take } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import { type RequestConfiguration, coerceRequestOptions, ignoreInterceptorsHeaders } from '@core/api/request-options';
import { QUIET_REQUEST_HEADERS } from '@core/http/quiet-request';
import {
  PushNotificationsRegisterFailedError,
  PushNotificationsUnsubscribeFailedError,
} from './push-notification-token-errors';

/** The gateway's number of the push service that the app uses. */
const PUSH_SERVICE = 3;

/** The phones that get the push messages of a login. */
@Injectable()
export class PushNotificationTokensApiService extends BaseApiService {
  readonly endpoint = 'push/tokens';

  /** Happens in the background: a refusal reaches the caller and nobody else. */
  registerToken(token: string): Observable<void> {
    const headers = ignoreInterceptorsHeaders(QUIET_REQUEST_HEADERS);
    return this.buildUrl().pipe(
      take(1),
      switchMap((url) => this.httpClient.post(url, { token, service: PUSH_SERVICE }, { headers })),
      map(() => undefined),
      catchError((error: unknown) => {
        throw new PushNotificationsRegisterFailedError(error);
      }),
    );
  }

  deleteToken(token: string, request?: RequestConfiguration): Observable<void> {
    return this.buildUrl(`token/${encodeURIComponent(token)}`).pipe(
      take(1),
      switchMap((url) => this.httpClient.delete(url, coerceRequestOptions(request).httpOptions)),
      map(() => undefined),
      catchError((error: unknown) => {
        throw new PushNotificationsUnsubscribeFailedError(error);
      }),
    );
  }
}

@NgModule({ providers: [PushNotificationTokensApiService] })
export class PushNotificationTokensApiModule {}
