import { type HttpResponse, HttpStatusCode } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { type Observable, map, switchMap, take } from 'rxjs';
import { catchRefusedFields } from '@core/errors/catch-refused-fields';
import { QUIET_REQUEST_HEADERS } from '@core/http/quiet-request';
import { SKIP_FEEDBACK_INTERCEPTOR_HEADERS } from '@core/http/skip-feedback-interceptor-headers';
import { SKIP_TOKEN_INTERCEPTOR_HEADERS } from '@core/http/skip-token-interceptor-headers';
import { AuthTokensStorage } from '@core/platform/auth-tokens-storage';
import type { ClubIdentifiers } from '@session/records/club-reference';
import type { OtpLoginPayload } from '@session/records/otp-login-payload';
import { OtpRequiredLoginResponse } from '@session/records/otp-required-login-response';
import { type StoredTokens, toStoredTokens } from '@session/records/stored-tokens';
import { ClubGatewayClientService } from './club-gateway-client.service';

/** Begins and ends sessions at the gateway of any club. */
@Injectable({ providedIn: 'root' })
export class UserSessionsApiService {
  private readonly gateway = inject(ClubGatewayClientService);
  private readonly tokensStorage = inject(AuthTokensStorage);

  /** Without a member the user may have to choose one. */
  createUserInClubSession(
    club: ClubIdentifiers,
    email: string,
    password: string,
    memberId: number | null = null,
  ): Observable<StoredTokens | OtpRequiredLoginResponse> {
    const body = { email, password, lifespan: 'long', member_id: memberId };
    return this.signIn(club, 'auth/sessions', body).pipe(
      map((answer) =>
        answer.status === HttpStatusCode.Accepted
          ? new OtpRequiredLoginResponse(answer.body)
          : toStoredTokens(answer.body),
      ),
    );
  }

  createOTPUserTokens(club: ClubIdentifiers, payload: OtpLoginPayload): Observable<StoredTokens> {
    return this.signIn(club, 'auth/otp', payload.inCreateFormat).pipe(map(({ body }) => toStoredTokens(body)));
  }

  /**
   * Signed with the refresh token of the selected login. A refusal reaches the caller alone: the session is as good as
   * ended then, and must not start a forced logout.
   */
  deleteSession$(sessionId: number, club: ClubIdentifiers): Observable<unknown> {
    const ignoreInterceptors = [...SKIP_TOKEN_INTERCEPTOR_HEADERS, ...SKIP_FEEDBACK_INTERCEPTOR_HEADERS];
    return this.tokensStorage.getBearerToken(true).pipe(
      take(1),
      switchMap((authorization) =>
        this.gateway.send(club, {
          method: 'DELETE',
          endpoint: `auth/sessions/${sessionId}`,
          authorization,
          ignoreInterceptors,
        }),
      ),
    );
  }

  /** The form that asks tells each refusal, once: nobody else does, but for wrong credentials. */
  private signIn(club: ClubIdentifiers, endpoint: string, body: unknown): Observable<HttpResponse<unknown>> {
    return this.gateway
      .send(club, { method: 'POST', endpoint, body, ignoreInterceptors: QUIET_REQUEST_HEADERS })
      .pipe(catchRefusedFields());
  }
}
