import { Injectable } from '@angular/core';
import { type Observable, tap } from 'rxjs';
import type { AuthTokenKind } from '@core/platform/auth-tokens-storage';
import { UserSession } from '@session/records/user-session';
import { CookieAuthTokensStorage, run } from './cookie-auth-tokens-storage';

const COOKIE = 'QOR_TARNFOLD_FRONTEND_LATEST_USED_MEMBER';

/** Also remembers for which member the user acted last. */
@Injectable()
export class LatestMemberCookieAuthTokensStorage extends CookieAuthTokensStorage {
  override storeToken(kind: AuthTokenKind, token: string): Observable<void> {
    const memberId = UserSession.createFromJWT(token)?.member_id;
    return super.storeToken(kind, token).pipe(tap(() => memberId && this.cookies.put(COOKIE, String(memberId))));
  }

  override removeAllTokens(): Observable<void> {
    return super.removeAllTokens().pipe(tap(() => this.cookies.remove(COOKIE)));
  }

  storeLatestLoggedMember(memberId: number): Observable<void> {
    return run(() => this.cookies.put(COOKIE, String(memberId)));
  }

  getLatestLoggedMemberId(): Observable<number | null> {
    return run(() => {
      const memberId = Number.parseInt(this.cookies.get(COOKIE) ?? '', 10);
      if (Number.isInteger(memberId)) return memberId;
      this.cookies.remove(COOKIE);
      return null;
    });
  }

  removeLatestLoggedMemberId(): Observable<void> {
    return run(() => this.cookies.remove(COOKIE));
  }
}
