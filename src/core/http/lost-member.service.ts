import { Injectable, inject } from '@angular/core';
import { type Observable, switchMap } from 'rxjs';
import { AuthTokenKind, AuthTokensStorage } from '@core/platform/auth-tokens-storage';
import { AbstractAuthService } from '@core/platform/base-auth.service';
import { settled } from './settled';
import { SKIP_TOKEN_INTERCEPTOR_HEADERS } from './skip-token-interceptor-headers';

/** For a login that is still good, but not for its member. */
@Injectable({ providedIn: 'root' })
export class LostMemberService {
  private readonly auth = inject(AbstractAuthService);
  private readonly tokens = inject(AuthTokensStorage);

  /**
   * Drops the member's access token and loads the session anew with the refresh token. The session then has no acting
   * member, so that the guards of the next page ask for one. Speaks once, whatever fails.
   */
  release(): Observable<void> {
    return settled(this.tokens.removeToken(AuthTokenKind.access)).pipe(
      switchMap(() =>
        settled(
          this.auth.checkCurrentSession({
            ignoreInterceptors: SKIP_TOKEN_INTERCEPTOR_HEADERS,
            isKnownSessionOver: true,
          }),
        ),
      ),
    );
  }
}
