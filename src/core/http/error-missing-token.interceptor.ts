import type { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { type Observable, forkJoin, switchMap, take } from 'rxjs';
import { DebugError } from '@core/errors/debug-error';
import { AuthTokenKind, AuthTokensStorage } from '@core/platform/auth-tokens-storage';
import { ForcedLogoutService } from './forced-logout.service';
import { SharedStatusCodeErrorInterceptor } from './shared-status-code-error.interceptor';

@Injectable({ providedIn: 'root' })
export class ErrorMissingTokenInterceptor extends SharedStatusCodeErrorInterceptor {
  readonly interceptorName = 'X-Skip-ErrorMissingTokenInterceptor';
  readonly httpStatusCode = 401;
  override readonly errorType = 'MissingToken';
  private readonly tokens = inject(AuthTokensStorage);
  private readonly forcedLogout = inject(ForcedLogoutService);

  handleError(error: HttpErrorResponse): Observable<never> {
    const stored$ = [AuthTokenKind.refresh, AuthTokenKind.access].map((kind) =>
      this.tokens.readToken(kind).pipe(take(1)),
    );
    return forkJoin(stored$).pipe(
      switchMap(([refreshToken, accessToken]) => {
        // A login that acts for nobody yet, or no longer, has nothing to sign with. It is still good.
        if (refreshToken && !accessToken) return this.emptyResponse;
        if (accessToken) this.reportForgottenToken(error);
        return this.forcedLogout.logOut(error);
      }),
    );
  }

  private reportForgottenToken(error: HttpErrorResponse): void {
    const message = 'New MissingToken error response while access token is stored';
    this.errorHandler.handleError(new DebugError(message, { original_error: error }));
  }
}
