import type { HttpEvent, HttpHandler, HttpRequest } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { type Observable, merge, of, switchMap, take } from 'rxjs';
import { API_ENVIRONMENT } from '@core/api/api-environment.token';
import { BaseInterceptor } from '@core/http/base-interceptor';
import { SkipInterceptorHeader } from '@core/http/skip-interceptor-header';
import { BaseAuthService } from '@core/platform/base-auth.service';
import { isApiUrlRequest, stripTrustedApiRequestPrefix } from './tokens/api-url-requests';
import { authorizationHeaders } from './tokens/authorization-headers';

/** Signs the API requests of the selected login with its access token, unless they come signed. */
@Injectable({ providedIn: 'root' })
export class AuthHeaderInterceptor extends BaseInterceptor {
  readonly interceptorName = SkipInterceptorHeader.authHeader;
  private readonly apiEnvironment$ = inject(API_ENVIRONMENT, { optional: true }) ?? of(null);
  private readonly auth = inject(BaseAuthService);

  protected override handle(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    const url = stripTrustedApiRequestPrefix(request.url);
    return this.findBearer(request).pipe(
      switchMap((bearer) => next.handle(request.clone({ url, setHeaders: authorizationHeaders(bearer) }))),
    );
  }

  private findBearer(request: HttpRequest<unknown>): Observable<string | null> {
    if (request.headers.has('Authorization')) return of(null);
    // Before the first login is selected the stream is silent; requests that need none must not wait for it.
    return merge(this.apiEnvironment$, of(null)).pipe(
      take(1),
      switchMap((environment) =>
        environment && isApiUrlRequest(request, environment) ? this.bearerOfLogin() : of(null),
      ),
    );
  }

  private bearerOfLogin(): Observable<string | null> {
    return this.auth.isUserLoggedIn().pipe(
      take(1),
      switchMap((isLoggedIn) => (isLoggedIn ? this.auth.getBearerToken() : of(null))),
      take(1),
    );
  }
}
