import type { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { type Observable, switchMap, take } from 'rxjs';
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
    return this.tokens.readToken(AuthTokenKind.access).pipe(
      take(1),
      switchMap((token) => {
        if (token) this.reportForgottenToken(error);
        return this.forcedLogout.logOut(error);
      }),
    );
  }

  private reportForgottenToken(error: HttpErrorResponse): void {
    const message = 'New MissingToken error response while access token is stored';
    this.errorHandler.handleError(new DebugError(message, { original_error: error }));
  }
}
