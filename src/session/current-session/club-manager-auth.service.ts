import { HttpErrorResponse, HttpStatusCode } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { type Observable, catchError, map, of, switchMap, take, tap, throwError, throwIfEmpty, timeout } from 'rxjs';
import { InvalidSessionError } from '@core/errors/invalid-session-error';
import { isWithoutAnswer } from '@core/errors/is-without-answer';
import { isTold } from '@core/errors/told-failures';
import { ANSWER_LIMIT } from '@core/http/answer-limit';
import { FailureNavigationService } from '@core/http/failure-navigation.service';
import { QUIET_REQUEST_HEADERS } from '@core/http/quiet-request';
import { ClubManagerPageIds } from '@core/pages/club-manager-pages';
import { IS_INTERNAL_SYSTEM_NAVIGATION } from '@core/pages/is-internal-system-navigation';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { AuthTokensStorage } from '@core/platform/auth-tokens-storage';
import type { SessionCheckOptions } from '@core/platform/base-auth.service';
import { ToastService } from '@core/platform/toast.service';
import { AuthService } from '@session/auth.service';
import type { CurrentSession } from '@session/records/current-session';
import type { UserInClub } from '@session/records/user-in-club';
import { EMPTY_USER_IN_CLUB } from '@session/records/user-in-club-id';
import { ClubManagerService } from '@session/selection/club-manager.service';
import { UserInClubSelectorService } from '@session/selection/user-in-club-selector.service';
import { AccessTokenRenewalService } from './access-token-renewal.service';
import { CurrentSessionApiService } from './current-session-api.service';
import { SessionEndService } from './session-end.service';
import { StoredClubRefreshService } from './stored-club-refresh.service';

const CLUB_IS_GONE = 'modules.club_manager/new_club.hints.club_does_not_exists.val';
const NO_ANSWER = 'modules.club_manager/hints.no_answer.val';

/** A club that is gone gives no sign by itself. */
const NOT_FOUND = 'X-Skip-ErrorNotFoundInterceptor';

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
  private readonly toasts = inject(ToastService);
  private readonly translations = inject(TranslocoService);

  private isLoggingOut = false;

  constructor() {
    super(inject(AuthTokensStorage));
  }

  init(): void {
    this.loadCurrentSession().subscribe(() => this.finishInitialization());
  }

  /** Always speaks once and never fails; null without a login, and when there is no session to be had. */
  loadCurrentSession(options: SessionCheckOptions = {}): Observable<CurrentSession | null> {
    return this.clubManager.selectedUserInClub$.pipe(
      take(1),
      switchMap((login) => {
        if (login) return this.requestSession(login, options);
        this.publish(null);
        return of(null);
      }),
    );
  }

  checkCurrentSession(options?: SessionCheckOptions): Observable<CurrentSession | null> {
    return this.loadCurrentSession(options);
  }

  prolongAccessToken(): Observable<void> {
    return this.renewal.renew();
  }

  /** Ends in a start of the app without a login, so that no answer ever comes. */
  logout(): Observable<never> {
    return this.clubManager.selectedUserInClub$.pipe(
      take(1),
      tap(() => (this.isLoggingOut = true)),
      switchMap((login) => this.sessionEnd.end(login)),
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

  private requestSession(login: UserInClub, options: SessionCheckOptions): Observable<CurrentSession | null> {
    const known = this.currentSession$.value;
    const isCheck = !!known?.club && !options.isKnownSessionOver;
    const ignoreInterceptors = [
      ...(isCheck ? QUIET_REQUEST_HEADERS : [NOT_FOUND]),
      ...(options.ignoreInterceptors ?? []),
    ];
    return this.sessionApi.getCurrentSession({ ignoreInterceptors, useAnyAvailableBearerToken: true }).pipe(
      take(1),
      timeout(ANSWER_LIMIT),
      throwIfEmpty(() => new InvalidSessionError()),
      map((session) => {
        // Another club's session says nothing about this login. One without a club stands for an error page.
        if (session.club ? session.club.uuid !== login.club.uuid : isCheck) throw new InvalidSessionError();
        return session;
      }),
      switchMap((session) => (this.isLoggingOut ? of(session) : this.storedClub.refreshFrom(session))),
      tap((session) => this.publish(session)),
      catchError((error: unknown) => {
        // The handling of a refusal may have loaded the session anew, or found that there is none any more.
        const standing = this.currentSession$.value;
        const isNewer = standing !== known;
        if (!standing?.club || !(isCheck || isNewer)) return this.goOnWithoutSession(error);
        if (options.isAskedByUser && !isNewer) this.toasts.error(this.translations.translate('shared/labels.fail.val'));
        return of(standing);
      }),
    );
  }

  private goOnWithoutSession(error: unknown): Observable<null> {
    this.publish(null);
    this.openClubManager();
    this.explain(error instanceof InvalidSessionError ? error.cause : error);
    return of(null);
  }

  /** Whoever has opened a club and finds "My clubs" would tap on it again and again. Refusals have shown themselves. */
  private explain(failure: unknown): void {
    const isGone = failure instanceof HttpErrorResponse && failure.status === HttpStatusCode.NotFound;
    if (isTold(failure) || !(isGone || isWithoutAnswer(failure))) return;
    // A start may fail before its texts are there.
    this.translations
      .selectTranslate<string>(isGone ? CLUB_IS_GONE : NO_ANSWER)
      .pipe(take(1))
      .subscribe((message) => this.toasts.error(this.translations.translate('shared/labels.fail.val'), message));
  }

  /** The user hasn't asked for it, so the next start opens the login again. */
  private openClubManager(): void {
    const page = this.pages.getRawPage(ClubManagerPageIds.index);
    const state = { [IS_INTERNAL_SYSTEM_NAVIGATION]: true };
    if (page) this.navigation.open(page.absolutePath, { replaceUrl: true, state });
  }
}
