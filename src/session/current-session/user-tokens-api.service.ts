import { Injectable, inject } from '@angular/core';
import { type Observable, combineLatest, map, switchMap, take } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import { AuthTokensStorage } from '@core/platform/auth-tokens-storage';
import { type TokenAnswer, readTokenAnswer } from '@session/records/token-answer';
import { UserSession } from '@session/records/user-session';
import { authorizationHeaders } from '@session/tokens/authorization-headers';

/** The tokens of the selected login. */
@Injectable()
export class UserTokensApiService extends BaseApiService {
  readonly endpoint = 'auth/tokens';
  private readonly tokensStorage = inject(AuthTokensStorage);

  createAccessToken(memberId: number): Observable<TokenAnswer> {
    return combineLatest([this.buildUrl(), this.tokensStorage.getBearerToken(true)]).pipe(
      take(1),
      switchMap(([url, bearer]) =>
        this.httpClient.post(url, { member_id: memberId }, { headers: authorizationHeaders(bearer) }),
      ),
      map(readTokenAnswer),
    );
  }

  getTokenSession(): Observable<UserSession> {
    return this.buildUrl('session').pipe(
      take(1),
      switchMap((url) => this.get(url)),
      map((answer) => new UserSession(answer)),
    );
  }

  deactivateAccessToken(): Observable<unknown> {
    return this.buildUrl().pipe(
      take(1),
      switchMap((url) => this.httpClient.delete(url)),
    );
  }
}
