import { Injectable, NgModule } from '@angular/core';
import { type Observable, switchMap, take } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import { type RequestConfiguration, coerceRequestOptions } from '@core/api/request-options';

/** The phones that get the push messages of a login. */
@Injectable()
export class PushNotificationTokensApiService extends BaseApiService {
  readonly endpoint = 'push/tokens';

  deleteToken(token: string, request?: RequestConfiguration): Observable<unknown> {
    return this.buildUrl(`token/${encodeURIComponent(token)}`).pipe(
      take(1),
      switchMap((url) => this.httpClient.delete(url, coerceRequestOptions(request).httpOptions)),
    );
  }
}

@NgModule({ providers: [PushNotificationTokensApiService] })
export class PushNotificationTokensApiModule {}
