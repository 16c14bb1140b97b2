import { Injectable, inject } from '@angular/core';
import { type Observable, catchError, of, switchMap, take, tap, throwError, throwIfEmpty, timeout } from 'rxjs';
import { InvalidSessionError } from '@core/errors/invalid-session-error';
import { FailureNavigationService } from '@core/http/failure-navigation.service';
import { ClubManagerPageIds } from '@core/pages/club-manager-pages';
import { IS_INTERNAL_SYSTEM_NAVIGATION } from '@core/pages/is-internal-system-navigation';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { AuthTokensStorage } from '@core/platform/auth-tokens-storage';
import type { AuthRequestOptions } from '@core/platform/base-auth.service';
import { AuthService } from '@session/auth.service';
import type { CurrentSession } from '@session/records/current-session';
import { EMPTY_USER_IN_CLUB } from '@session/records/user-in-club-id';
import { ClubManagerService } from '@session/selection/club-manager.service';
import { UserInClubSelectorService } from '@session/selection/user-in-club-selector.service';
import { AccessTokenRenewalService } from './access-token-renewal.service';
import { CurrentSessionApiService } from './current-session-api.service';
import { SessionEndService } from './session-end.service';
import { StoredClubRefreshService } from './stored-club-refresh.service';

/** Milliseconds after which a silent gateway counts as out of reach: the first page waits for the session. */
const LOAD_LIMIT = 8000;

/** The session of the login that the club manager has selected. */
@Injectable({ providedIn: 'root' })
export class ClubManagerAuthService extends AuthService {
  private readonly clubManager = inject(ClubManagerService);
  private readonly selector = inject(UserInClubSelectorService);
  private readonly sessionApi = inject(CurrentSessionApiService);
  private readonly storedClub = inject(StoredClubRefreshService);
  private readonly renewal = inject(AccessTokenRenewalService);
  private readonly sessionEnd = inject(SessionEndService);
  private readonly pages = inject(PagesRegisterService);
  private readonly navigation = inject(FailureNavigationService);

  private isLoggingOut = false;

  constructor() {
    super(inject(AuthTokensStorage));
  }

  init(): void {
    this.loadCurrentSession().subscribe(() => this.finishInitialization());
  }

  /** Always speaks once and never fails; null without a login, and when there is no session to be had. */
  loadCurrentSession(options: AuthRequestOptions = {}): Observable<CurrentSession | null> {
    return this.clubManager.selectedUserInClub$.pipe(
      take(1),
      switchMap((login) => (login ? this.requestSession(options) : of(null))),
      tap((session) => this.publish(session)),
    );
  }

  checkCurrentSession(options?: AuthRequestOptions): Observable<CurrentSession | null> {
    return this.loadCurrentSession(options);
  }

  prolongAccessToken(): Observable<void> {
    return this.renewal.renew();
  }

  /** Ends in a start of the app without a login, so that no answer ever comes. */
  logout(options?: AuthRequestOptions): Observable<never> {
    return this.clubManager.selectedUserInClub$.pipe(
      take(1),
      tap(() => (this.isLoggingOut = true)),
      switchMap((login) => this.sessionEnd.end(login, options)),
      switchMap(() => this.tokensStorage.removeAllTokens()),
      switchMap(() => this.selector.selectUserInClub(EMPTY_USER_IN_CLUB)),
      tap({ error: () => (this.isLoggingOut = false) }),
    );
  }

  selectMember(memberId: number): Observable<never> {
    return this.clubManager.selectedUserInClub$.pipe(
      take(1),
      switchMap((login) => this.selector.selectUserInClub(login ? { ...login.id, memberId } : EMPTY_USER_IN_CLUB)),
    );
  }

  login(): Observable<never> {
    const message = 'The login method is not available. Use the `ClubManager` service to manage users data.';
    return throwError(() => new Error(message));
  }

  private requestSession(options: AuthRequestOptions): Observable<CurrentSession | null> {
    const known = this.currentSession$.value;
    return this.sessionApi.getCurrentSession({ ...options, useAnyAvailableBearerToken: true }).pipe(
      take(1),
      timeout(LOAD_LIMIT),
      throwIfEmpty(() => new InvalidSessionError()),
      switchMap((session) => (this.isLoggingOut ? of(session) : this.storedClub.refreshFrom(session))),
      catchError(() => {
        // The handling of a refusal may have loaded the session anew, with another token.
        const newer = this.currentSession$.value;
        if (newer && newer !== known) return of(newer);
        this.openClubManager();
        return of(null);
      }),
    );
  }

  /** The user hasn't asked for it, so the next start opens the login again. */
  private openClubManager(): void {
    const page = this.pages.getRawPage(ClubManagerPageIds.index);
    const state = { [IS_INTERNAL_SYSTEM_NAVIGATION]: true };
    if (page) this.navigation.open(page.absolutePath, { replaceUrl: true, state });
  }
}
