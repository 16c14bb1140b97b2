import type { HttpErrorResponse, HttpEvent, HttpHandler, HttpRequest } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { type Observable, catchError, map, switchMap, take, throwError } from 'rxjs';
import { isWithoutAnswer } from '@core/errors/is-without-answer';
import { AuthTokensStorage } from '@core/platform/auth-tokens-storage';
import { AbstractAuthService } from '@core/platform/base-auth.service';
import { ForcedLogoutService } from './forced-logout.service';
import { LostMemberService } from './lost-member.service';
import { SharedErrorHandling } from './shared-error-handling';
import { StatusCodeErrorInterceptor } from './status-code-error.interceptor';

/** Renews the access token once for all requests that are refused together, then sends each of them once more. */
@Injectable({ providedIn: 'root' })
export class ErrorExpiredAccessTokenInterceptor extends StatusCodeErrorInterceptor {
  readonly interceptorName = 'X-Skip-ErrorExpiredAccessTokenInterceptor';
  readonly httpStatusCode = 401;
  override readonly errorType = 'ExpiredAccessToken';
  private readonly auth = inject(AbstractAuthService);
  private readonly tokens = inject(AuthTokensStorage);
  private readonly forcedLogout = inject(ForcedLogoutService);
  private readonly lostMember = inject(LostMemberService);
  private readonly sharedRenewal = new SharedErrorHandling<unknown>();

  /** Slow requests are refused for a token that has been renewed meanwhile: they only need the new one. */
  handleError(
    _error: HttpErrorResponse,
    request: HttpRequest<unknown>,
    next: HttpHandler,
  ): Observable<HttpEvent<unknown>> {
    const renewAndRepeat = () => this.renewAndRepeat(request, next);
    return this.tokens.getBearerToken().pipe(
      take(1),
      switchMap((bearer) => {
        const sentBearer = request.headers.get('Authorization');
        const isRenewed = !!bearer && !!sentBearer && bearer !== sentBearer;
        return isRenewed ? this.repeatRequest(request, next, renewAndRepeat) : renewAndRepeat();
      }),
    );
  }

  /** A renewal that ends without a value has been dealt with; the requests then end like it. */
  private renewAndRepeat(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    return this.sharedRenewal
      .handleWithCache(() => this.renewToken())
      .pipe(switchMap(() => this.repeatRequest(request, next, (error) => this.forcedLogout.forgetLogin(error))));
  }

  private renewToken(): Observable<unknown> {
    return this.auth.prolongAccessToken().pipe(
      take(1),
      catchError((failure: unknown) => {
        // The old token stays, and the next request tries again.
        if (isWithoutAnswer(failure)) return throwError(() => failure);
        return this.lostMember.release().pipe(
          map(() => {
            this.navigation.open('/', {});
            throw new Error('No latest used member.');
          }),
        );
      }),
    );
  }

  private repeatRequest(
    request: HttpRequest<unknown>,
    next: HttpHandler,
    handleRefusal: (error: HttpErrorResponse) => Observable<HttpEvent<unknown>>,
  ): Observable<HttpEvent<unknown>> {
    return this.tokens.getBearerToken().pipe(
      take(1),
      switchMap((bearer) => next.handle(request.clone(bearer ? { setHeaders: { Authorization: bearer } } : {}))),
      catchError((error: unknown) => (this.shouldCatchError(error) ? handleRefusal(error) : throwError(() => error))),
    );
  }
}
