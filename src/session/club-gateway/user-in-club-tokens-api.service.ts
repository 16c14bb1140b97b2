import { Injectable, inject } from '@angular/core';
import { type Observable, map, throwError, throwIfEmpty } from 'rxjs';
import type { AuthRequestOptions } from '@core/platform/base-auth.service';
import { clubIdentifiersOf } from '@session/records/club-reference';
import { type TokenAnswer, readTokenAnswer } from '@session/records/token-answer';
import type { UserInClub } from '@session/records/user-in-club';
import { ClubGatewayClientService } from './club-gateway-client.service';

@Injectable({ providedIn: 'root' })
export class UserInClubTokensApiService {
  private readonly gateway = inject(ClubGatewayClientService);

  /**
   * Lets a login act for a member. Before any login is selected pass SKIP_TOKEN_INTERCEPTOR_HEADERS, since the handling
   * of a refused token waits for a selection. Fails with `EmptyError` when a refusal has already been dealt with.
   */
  createAccessToken(
    login: UserInClub,
    memberId: number,
    { ignoreInterceptors = [] }: AuthRequestOptions = {},
  ): Observable<TokenAnswer> {
    const refreshToken = login.refresh_token?.token;
    if (!refreshToken) return throwError(() => new Error('[ClubManager]: The login has no refresh token.'));
    return this.gateway
      .send(clubIdentifiersOf(login), {
        method: 'POST',
        endpoint: 'auth/tokens',
        body: { member_id: memberId },
        authorization: `Bearer ${refreshToken}`,
        // A renewal that is refused must not wait for itself.
        ignoreInterceptors: ['X-Skip-ErrorExpiredAccessTokenInterceptor', ...ignoreInterceptors],
      })
      .pipe(
        map(({ body }) => readTokenAnswer(body)),
        throwIfEmpty(),
      );
  }
}
