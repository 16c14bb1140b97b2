import type { BehaviorSubject, Observable } from 'rxjs';
import { AbstractAuthService, type AuthRequestOptions } from '@core/platform/base-auth.service';
import type { CurrentSession } from './records/current-session';

/** The session now and from now on; `getValue()` reads it at once. Null without a login, or when it can't be loaded. */
export type CurrentSessionStream = Observable<CurrentSession | null> &
  Pick<BehaviorSubject<CurrentSession | null>, 'getValue' | 'value'>;

/** Who is signed in and acts, for every feature. */
export abstract class AuthService extends AbstractAuthService {
  abstract override readonly currentSession$: CurrentSessionStream;

  /** `currentSession$`, from the end of the first load on. */
  abstract readonly readyCurrentSession$: Observable<CurrentSession | null>;

  /** Starts the first load; `isInitialized$` tells its end. */
  abstract init(): void;

  /** Loads the session again, publishes it and gives it once. */
  abstract override checkCurrentSession(options?: AuthRequestOptions): Observable<CurrentSession | null>;

  /** Acts for another member of the user. The app starts anew with that member, so no answer ever comes. */
  abstract selectMember(memberId: number): Observable<unknown>;

  abstract getAccessToken(): Observable<string | null>;

  /** Waits for the first load and follows the session. */
  abstract isUserAdmin(): Observable<boolean>;

  abstract hasClubExtendedPermissions(): boolean;

  abstract isClubWebEnabled(): Observable<boolean>;
}
