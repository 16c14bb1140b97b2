import { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import {
  EMPTY,
  type Observable,
  catchError,
  concat,
  defaultIfEmpty,
  defer,
  filter,
  forkJoin,
  ignoreElements,
  map,
  of,
  switchMap,
  take,
  tap,
  throwError,
} from 'rxjs';
import { InvalidSessionError } from '@core/errors/invalid-session-error';
import { isWithoutAnswer } from '@core/errors/is-without-answer';
import { AuthTokenKind } from '@core/platform/auth-tokens-storage';
import type { AuthRequestOptions, SessionCheckOptions } from '@core/platform/base-auth.service';
import { AuthService } from '@session/auth.service';
import { AuthSessionsApiService } from '@session/current-session/auth-sessions-api.service';
import { CurrentSessionApiService } from '@session/current-session/current-session-api.service';
import { UserTokensApiService } from '@session/current-session/user-tokens-api.service';
import type { CurrentSession } from '@session/records/current-session';
import { OtpRequiredLoginResponse } from '@session/records/otp-required-login-response';
import { SessionLifespan } from '@session/records/session-lifespan';
import type { StoredTokens } from '@session/records/stored-tokens';
import type { TokenAnswer } from '@session/records/token-answer';
import { UserSession } from '@session/records/user-session';
import { LatestMemberCookieAuthTokensStorage } from './latest-member-cookie-auth-tokens-storage';

/** Asks the user for the code and finishes the login with it. */
export type OtpConsumer = (request: OtpRequiredLoginResponse) => Observable<StoredTokens>;

export interface SessionCheck extends SessionCheckOptions {
  /** Publishes only a session that differs from the current one; otherwise the check ends without a value. */
  onlyWhenChanged?: boolean;
}

/** The session in a browser, where the site belongs to one club and the tokens are cookies. */
@Injectable()
export class BrowserAuthService extends AuthService {
  private readonly storage = inject(LatestMemberCookieAuthTokensStorage);
  private readonly sessionApi = inject(CurrentSessionApiService);
  private readonly sessionsApi = inject(AuthSessionsApiService);
  private readonly tokensApi = inject(UserTokensApiService);

  private isStarted = false;

  constructor() {
    super(inject(LatestMemberCookieAuthTokensStorage));
  }

  /** From the second call on it only checks the session. */
  init(): void {
    if (this.isStarted) return this.runCheck({});
    this.isStarted = true;
    concat(this.renewMissingAccessToken().pipe(ignoreElements()), this.loadSession())
      .pipe(
        catchError(() => of(null)),
        defaultIfEmpty(null),
      )
      .subscribe((session) => {
        this.publish(session);
        this.finishInitialization();
      });
  }

  /** Without "remember me" the gateway keeps the session for a short time only. */
  login(
    email: string,
    password: string,
    rememberMe = false,
    consumeOtp?: OtpConsumer,
    memberId?: number,
  ): Observable<CurrentSession | null> {
    const lifespan = rememberMe ? SessionLifespan.long : SessionLifespan.short;
    return this.sessionsApi.createUserSession(email, password, lifespan, memberId).pipe(
      switchMap((answer) => {
        if (!(answer instanceof OtpRequiredLoginResponse)) return of(answer);
        if (!consumeOtp) throw new Error('You must provide an OTP consumer to use this feature');
        return consumeOtp(answer).pipe(take(1));
      }),
      switchMap(({ refresh_token, access_token }) =>
        this.replaceTokens({ refresh_token: refresh_token.token, access_token: access_token?.token }),
      ),
      switchMap(() => this.checkCurrentSession({ onlyWhenChanged: false, isKnownSessionOver: true })),
    );
  }

  /** Does nothing for visitors. After a real logout the session is loaded again, to show what visitors see. */
  logout(): Observable<void> {
    return this.storage.readToken(AuthTokenKind.refresh).pipe(
      switchMap((token) => {
        if (!token) return of(undefined);
        return this.endSession(token).pipe(
          switchMap(() => this.storage.removeAllTokens()),
          tap(() => this.runCheck({ onlyWhenChanged: false })),
        );
      }),
    );
  }

  checkCurrentSession(check: SessionCheck = {}): Observable<CurrentSession | null> {
    const { onlyWhenChanged = true, isKnownSessionOver, ignoreInterceptors } = check;
    return this.isInitialized$.pipe(
      switchMap(() => this.loadSession({ ignoreInterceptors })),
      tap((session) => this.refuseOtherClub(session)),
      filter((session) => !onlyWhenChanged || JSON.stringify(session) !== JSON.stringify(this.currentSession$.value)),
      tap((session) => this.publish(session)),
      catchError((error: unknown) => {
        const standing = this.currentSession$.value;
        if (!standing?.club || isKnownSessionOver) throw error;
        return of(standing);
      }),
      take(1),
    );
  }

  /** Without a member the one used last acts again. */
  selectMember(memberId?: number): Observable<CurrentSession | null> {
    return (memberId ? of(memberId) : this.storage.getLatestLoggedMemberId()).pipe(
      switchMap((id) => (id ? this.actFor(id) : of(undefined))),
      switchMap(() => this.checkCurrentSession({ onlyWhenChanged: false, isKnownSessionOver: true })),
    );
  }

  prolongAccessToken(): Observable<void> {
    return this.storage.getLatestLoggedMemberId().pipe(
      map((memberId) => memberId ?? this.onlyMemberId),
      switchMap((memberId) =>
        memberId ? this.selectMember(memberId) : throwError(() => new Error('No latest logged memebr id')),
      ),
      take(1),
      map(() => undefined),
    );
  }

  isMemberLoggedIn(): Observable<boolean> {
    return this.getAccessToken().pipe(map(Boolean));
  }

  getCurrentRefreshTokenId(): Observable<number | null> {
    return this.storage
      .readToken(AuthTokenKind.refresh)
      .pipe(map((token) => UserSession.createFromJWT(token)?.id ?? null));
  }

  hasClubDefaultTeamMembersAllowed(): boolean {
    return this.currentSession$.value?.club?.configuration?.allow_default_team_members === true;
  }

  isClubRegistrationAllowed(): Observable<boolean> {
    return this.currentSession$.pipe(map((session) => (session?.club?.configuration?.enable_registrations ?? 0) > 0));
  }

  hasClubPaymentByCardEnabled(): Observable<boolean> {
    return this.currentSession$.pipe(map((session) => !!session?.club?.configuration?.isPaymentByCardEnabled));
  }

  private get onlyMemberId(): number | undefined {
    const members = this.currentSession$.value?.members ?? [];
    return members.length === 1 ? members[0].id : undefined;
  }

  private loadSession(options: AuthRequestOptions = {}): Observable<CurrentSession> {
    return this.sessionApi.getCurrentSession({ ...options, useAnyAvailableBearerToken: true });
  }

  /** Tokens of which the gateway knows no user are over. A session that could not be loaded says nothing about them. */
  protected override publish(session: CurrentSession | null): void {
    super.publish(session);
    if (session?.club && !session.user) this.logout().subscribe();
  }

  /** The site belongs to one club: what is said about another one, or about none, says nothing about this login. */
  private refuseOtherClub({ club }: CurrentSession): void {
    const known = this.currentSession$.value?.club;
    if (known && club?.uuid !== known.uuid) throw new InvalidSessionError();
  }

  private runCheck(check: SessionCheck): void {
    this.checkCurrentSession(check)
      .pipe(catchError(() => EMPTY))
      .subscribe();
  }

  /** The login goes only when the gateway refuses to renew it. */
  private renewMissingAccessToken(): Observable<unknown> {
    return forkJoin([
      this.storage.readToken(AuthTokenKind.refresh),
      this.storage.readToken(AuthTokenKind.access),
      this.storage.getLatestLoggedMemberId(),
    ]).pipe(
      switchMap(([refresh, access, memberId]) => (refresh && !access && memberId ? this.actFor(memberId) : EMPTY)),
      catchError((error: unknown) => (isRefusal(error) ? this.storage.removeAllTokens() : EMPTY)),
    );
  }

  private actFor(memberId: number): Observable<unknown> {
    return this.tokensApi.createAccessToken(memberId).pipe(switchMap((tokens) => this.storeTokens(tokens)));
  }

  private replaceTokens(tokens: Partial<TokenAnswer>): Observable<unknown> {
    return this.storage.removeAllTokens().pipe(switchMap(() => this.storeTokens(tokens)));
  }

  private storeTokens(tokens: Partial<TokenAnswer>): Observable<unknown> {
    const stored = [AuthTokenKind.refresh, AuthTokenKind.access].map((kind) => {
      const token = tokens[kind];
      return token ? this.storage.storeToken(kind, token) : of(undefined);
    });
    return forkJoin(stored);
  }

  private endSession(refreshToken: string): Observable<unknown> {
    const sessionId = UserSession.createFromJWT(refreshToken)?.id;
    return defer(() => (sessionId ? this.sessionsApi.deleteSession(sessionId) : EMPTY)).pipe(
      take(1),
      catchError(() => EMPTY),
      defaultIfEmpty(undefined),
    );
  }
}

function isRefusal(error: unknown): boolean {
  return error instanceof HttpErrorResponse && !isWithoutAnswer(error);
}
