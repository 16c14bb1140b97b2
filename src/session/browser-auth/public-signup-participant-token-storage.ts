import { Injectable, type OnDestroy, inject } from '@angular/core';
import { type Observable, Subject } from 'rxjs';
import { run } from './cookie-auth-tokens-storage';
import { CookieStoreService } from './cookie-store.service';

const COOKIE = 'QTF_PUBLIC_SIGNUP_PARTICIPANT_TOKEN';

/** The token of somebody who has signed up for an event without a login. */
@Injectable()
export class PublicSignupParticipantTokenStorage implements OnDestroy {
  private readonly cookies = inject(CookieStoreService);
  private readonly stored$ = new Subject<string | null>();

  /** Each change; null when the token has been removed. */
  readonly tokenStored$ = this.stored$.asObservable();

  storeToken(token: string): Observable<void> {
    return run(() => {
      this.cookies.put(COOKIE, token);
      this.stored$.next(token);
    });
  }

  readToken(): Observable<string | null> {
    return run(() => this.cookies.get(COOKIE));
  }

  removeToken(): Observable<void> {
    return run(() => {
      this.cookies.remove(COOKIE);
      this.stored$.next(null);
    });
  }

  removeAllTokens(): Observable<void> {
    return this.removeToken();
  }

  getBearerToken(): Observable<string | null> {
    return run(() => {
      const token = this.cookies.get(COOKIE);
      return token && `Bearer ${token}`;
    });
  }

  ngOnDestroy(): void {
    this.stored$.complete();
  }
}
