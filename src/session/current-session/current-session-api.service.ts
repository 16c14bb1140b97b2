import { Injectable, inject } from '@angular/core';
import { type Observable, catchError, forkJoin, map, of, switchMap, take } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import { type RequestConfiguration, coerceRequestOptions, ignoreInterceptorsHeaders } from '@core/api/request-options';
import { InvalidSessionError } from '@core/errors/invalid-session-error';
import { failuresOnErrorPages } from '@core/errors/told-failures';
import { SkipInterceptorHeader } from '@core/http/skip-interceptor-header';
import { AuthTokensStorage } from '@core/platform/auth-tokens-storage';
import { CurrentSession } from '@session/records/current-session';
import { authorizationHeaders } from '@session/tokens/authorization-headers';

const UNTOUCHED_AUTHORIZATION = ignoreInterceptorsHeaders([SkipInterceptorHeader.authHeader]);

export interface CurrentSessionRequest extends RequestConfiguration {
  /** Signs with the refresh token where there is no access token: for a user who still has to choose a member. */
  useAnyAvailableBearerToken?: boolean;
}

@Injectable()
export class CurrentSessionApiService extends BaseApiService {
  readonly endpoint = 'auth/current';
  private readonly tokensStorage = inject(AuthTokensStorage);

  /**
   * A session without user and club when an error page tells of the failure, `InvalidSessionError` for any other: that of
   * a token that could not be renewed has no page. A refusal that has been dealt with ends without a value.
   */
  getCurrentSession(request: CurrentSessionRequest = {}): Observable<CurrentSession> {
    const { httpOptions } = coerceRequestOptions(request);
    const headers$ = request.useAnyAvailableBearerToken ? this.anyAuthorization() : of({});
    return forkJoin([this.buildUrl().pipe(take(1)), headers$]).pipe(
      switchMap(([url, headers]) => this.get(url, { ...httpOptions, headers: { ...httpOptions.headers, ...headers } })),
      map((answer) => new CurrentSession(answer)),
      map((session) => {
        if (!session.club) throw new InvalidSessionError();
        return session;
      }),
      catchError((error: unknown) => {
        if (failuresOnErrorPages.has(error as object)) return of(new CurrentSession());
        throw error instanceof InvalidSessionError ? error : new InvalidSessionError(error);
      }),
    );
  }

  private anyAuthorization(): Observable<Record<string, string>> {
    const bearers = [false, true].map((useRefresh) => this.tokensStorage.getBearerToken(useRefresh).pipe(take(1)));
    return forkJoin(bearers).pipe(
      map(([access, refresh]) => access ?? refresh),
      map((bearer) => (bearer ? { ...authorizationHeaders(bearer), ...UNTOUCHED_AUTHORIZATION } : {})),
    );
  }
}
