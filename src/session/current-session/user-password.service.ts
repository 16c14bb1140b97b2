import { Injectable, inject } from '@angular/core';
import { type Observable, combineLatest, switchMap, take } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import { AuthTokensStorage } from '@core/platform/auth-tokens-storage';
import type { ChangePasswordPayload, ResetPasswordPayload } from '@session/records/password-payloads';
import { authorizationHeaders } from '@session/tokens/authorization-headers';

@Injectable()
export class UserPasswordService extends BaseApiService {
  readonly endpoint = 'auth/password';
  private readonly tokensStorage = inject(AuthTokensStorage);

  /** Has a reset link mailed to a member. */
  requestResetPasswordLink(email: string): Observable<unknown> {
    return this.send('POST', { email });
  }

  resetPassword(payload: ResetPasswordPayload): Observable<unknown> {
    return this.send('PUT', payload.inCreateFormat);
  }

  changePassword(payload: ChangePasswordPayload): Observable<unknown> {
    return this.send('PATCH', payload.inCreateFormat, true);
  }

  private send(method: string, body: unknown, useRefresh = false): Observable<unknown> {
    return combineLatest([this.buildUrl(), this.tokensStorage.getBearerToken(useRefresh)]).pipe(
      take(1),
      switchMap(([url, bearer]) =>
        this.httpClient.request(method, url, { body, headers: authorizationHeaders(bearer) }),
      ),
    );
  }
}
