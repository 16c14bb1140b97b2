import { DestroyRef, inject } from '@angular/core';
import { BehaviorSubject, type Observable, ReplaySubject, map, switchMap } from 'rxjs';
import { AuthTokenKind, type AuthTokensStorage } from '@core/platform/auth-tokens-storage';
import { AbstractAuthService, type SessionCheckOptions } from '@core/platform/base-auth.service';
import type { CurrentSession } from './records/current-session';

/** The session now and from now on; `getValue()` reads it at once. Null without a login, or when it can't be loaded. */
export type CurrentSessionStream = Observable<CurrentSession | null> &
  Pick<BehaviorSubject<CurrentSession | null>, 'getValue' | 'value'>;

/** Who is signed in and acts, for every feature. Where logins come from and go to differs between phone and browser. */
export abstract class AuthService extends AbstractAuthService {
  private readonly session$ = new BehaviorSubject<CurrentSession | null>(null);
  private readonly initialized$ = new ReplaySubject<void>(1);

  readonly isInitialized$: Observable<void> = this.initialized$.asObservable();
  readonly currentSession$: CurrentSessionStream = this.session$;

  /** `currentSession$`, from the end of the first load on. */
  readonly readyCurrentSession$: Observable<CurrentSession | null> = this.isInitialized$.pipe(
    switchMap(() => this.currentSession$),
  );

  constructor(tokensStorage: AuthTokensStorage) {
    super(tokensStorage);
    inject(DestroyRef).onDestroy(() => this.session$.complete());
  }

  /** Starts the first load; `isInitialized$` tells its end. */
  abstract init(): void;

  /**
   * Loads the session again, publishes it and gives it once. It asks quietly: without an answer nobody is led anywhere
   * and the caller gets the session known so far. `isAskedByUser` adds a toast, as after a pull.
   */
  abstract override checkCurrentSession(options?: SessionCheckOptions): Observable<CurrentSession | null>;

  /** Acts for another member of the user. The app starts anew with that member, so no answer ever comes. */
  abstract selectMember(memberId: number): Observable<unknown>;

  getAccessToken(): Observable<string | null> {
    return this.tokensStorage.readToken(AuthTokenKind.access);
  }

  /** Waits for the first load and follows the session. */
  isUserAdmin(): Observable<boolean> {
    return this.readyCurrentSession$.pipe(map((session) => !!session?.user?.is_admin));
  }

  hasClubExtendedPermissions(): boolean {
    return this.currentSession$.value?.club?.configuration?.extended_permissions === true;
  }

  isClubWebEnabled(): Observable<boolean> {
    return this.currentSession$.pipe(map((session) => !!session?.club?.isWebEnabled));
  }

  protected publish(session: CurrentSession | null): void {
    this.session$.next(session);
  }

  protected finishInitialization(): void {
    this.initialized$.next();
    this.initialized$.complete();
  }
}
