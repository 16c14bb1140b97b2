import { Injectable, InjectionToken, inject } from '@angular/core';
import { type Observable, defer, of } from 'rxjs';
import { AuthTokenKind, AuthTokensStorage } from '@core/platform/auth-tokens-storage';
import { UserSession } from '@session/records/user-session';
import { CookieStoreService } from './cookie-store.service';

export const AUTH_TOKEN_COOKIE_NAMES = new InjectionToken<Readonly<Record<AuthTokenKind, string>>>(
  'Cookie names of stored tokens',
);

/** Keeps each token in a cookie that ends with it. */
@Injectable()
export class CookieAuthTokensStorage extends AuthTokensStorage {
  protected readonly cookies = inject(CookieStoreService);
  private readonly names = inject(AUTH_TOKEN_COOKIE_NAMES);

  storeToken(kind: AuthTokenKind, token: string): Observable<void> {
    return run(() => {
      const expires = UserSession.createFromJWT(token)?.expiration_at;
      this.cookies.put(this.names[kind], token, expires ?? undefined);
    });
  }

  /** A cookie that holds no token is removed. */
  readToken(kind: AuthTokenKind): Observable<string | null> {
    return run(() => this.read(kind));
  }

  removeToken(kind: AuthTokenKind): Observable<void> {
    return run(() => this.cookies.remove(this.names[kind]));
  }

  removeAllTokens(): Observable<void> {
    return run(() => Object.values(this.names).forEach((name) => this.cookies.remove(name)));
  }

  getBearerToken(useRefresh = false): Observable<string | null> {
    return run(() => {
      const token = this.read(useRefresh ? AuthTokenKind.refresh : AuthTokenKind.access);
      return token && `Bearer ${token}`;
    });
  }

  private read(kind: AuthTokenKind): string | null {
    const token = this.cookies.get(this.names[kind]);
    if (UserSession.createFromJWT(token)) return token;
    this.cookies.remove(this.names[kind]);
    return null;
  }
}

/** Once for each listener. */
export function run<T>(work: () => T): Observable<T> {
  return defer(() => of(work()));
}
