import { HttpBackend, HttpClient, HttpStatusCode } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { type Observable, combineLatest, map, switchMap, take } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import { type RequestOptions, coerceRequestOptions } from '@core/api/request-options';
import type { PagedResponse } from '@core/query/paged-response';
import { OtpRequiredLoginResponse } from '@session/records/otp-required-login-response';
import { SessionLifespan } from '@session/records/session-lifespan';
import { type StoredTokens, toStoredTokens } from '@session/records/stored-tokens';
import { UserSession } from '@session/records/user-session';
import { authorizationHeaders } from '@session/tokens/authorization-headers';
import { AuthTokensStorage } from '@core/platform/auth-tokens-storage';

/** The sessions of a user at the club that the API environment names. */
@Injectable()
export class AuthSessionsApiService extends BaseApiService {
  readonly endpoint = 'auth/sessions';
  private readonly tokensStorage = inject(AuthTokensStorage);
  private readonly directClient = new HttpClient(inject(HttpBackend));

  createUserSession(
    email: string,
    password: string,
    lifespan = SessionLifespan.short,
    memberId: number | null = null,
  ): Observable<StoredTokens | OtpRequiredLoginResponse> {
    const body = { email, password, member_id: memberId, lifespan };
    return this.buildUrl().pipe(
      take(1),
      switchMap((url) => this.httpClient.post(url, body, { observe: 'response' })),
      map((answer) =>
        answer.status === HttpStatusCode.Accepted
          ? new OtpRequiredLoginResponse(answer.body)
          : toStoredTokens(answer.body),
      ),
    );
  }

  getAllSessions(requestOptions?: RequestOptions): Observable<UserSession[]> {
    const { httpOptions } = coerceRequestOptions(requestOptions);
    return this.withRefreshBearer((url, headers) =>
      this.get<PagedResponse>(url, { ...httpOptions, headers: { ...httpOptions.headers, ...headers } }),
    ).pipe(this.toArrayOf(UserSession));
  }

  /** Past every interceptor: no refusal of a session that ends matters to anybody. */
  deleteSession(sessionId: number): Observable<unknown> {
    return this.withRefreshBearer((url, headers) => this.directClient.delete(`${url}/${sessionId}`, { headers }));
  }

  private withRefreshBearer<T>(send: (url: string, headers: Record<string, string>) => Observable<T>): Observable<T> {
    return combineLatest([this.buildUrl(), this.tokensStorage.getBearerToken(true)]).pipe(
      take(1),
      switchMap(([url, bearer]) => send(url, authorizationHeaders(bearer))),
    );
  }
}
