import type { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { type Observable, catchError, ignoreElements, of, switchMap, take, tap } from 'rxjs';
import { gatewayErrorOf } from '@core/errors/gateway-error';
import { safeReturnUrl } from '@core/lib/safe-return-url';
import { AuthTokensStorage } from '@core/platform/auth-tokens-storage';
import { AbstractAuthService } from '@core/platform/base-auth.service';
import { ToastService } from '@core/platform/toast.service';
import { ChangesUnderWayInterceptor } from './changes-under-way.interceptor';
import { FailureNavigationService } from './failure-navigation.service';
import { settled } from './settled';
import { SharedErrorHandling } from './shared-error-handling';

/** Ends a login whose tokens the gateway refuses: once, whatever reasons it gives to how many requests. */
@Injectable({ providedIn: 'root' })
export class ForcedLogoutService {
  private readonly auth = inject(AbstractAuthService);
  private readonly tokens = inject(AuthTokensStorage);
  private readonly toasts = inject(ToastService);
  private readonly translations = inject(TranslocoService);
  private readonly navigation = inject(FailureNavigationService);
  private readonly changes = inject(ChangesUnderWayInterceptor);
  private readonly sharedHandling = new SharedErrorHandling();

  /** Forgets the login on the phone, whether or not the gateway can be told. Ends without a value. */
  forgetLogin(refusal: HttpErrorResponse): Observable<never> {
    return this.endLogin(refusal, () =>
      settled(this.tokens.removeAllTokens()).pipe(switchMap(() => this.auth.logout().pipe(catchError(() => of(null))))),
    );
  }

  /** Ends without a value; a logout that fails reaches the callers. */
  logOut(refusal: HttpErrorResponse): Observable<never> {
    return this.endLogin(refusal, () => this.auth.logout());
  }

  private endLogin(refusal: HttpErrorResponse, end: () => Observable<unknown>): Observable<never> {
    return this.sharedHandling.handleWithCache(() => {
      this.toasts.error(this.translations.translate('shared/labels.fail.val'), gatewayErrorOf(refusal).message);
      this.changes.giveUp();
      // As a rule the app starts anew with it, so that nothing after it runs.
      return end().pipe(
        take(1),
        tap(() => this.openLoginPage()),
        ignoreElements(),
      );
    });
  }

  private openLoginPage(): void {
    const queryParams = { returnUrl: safeReturnUrl(this.navigation.currentUrl) };
    this.navigation.open('/login', { replaceUrl: true, queryParams });
  }
}
