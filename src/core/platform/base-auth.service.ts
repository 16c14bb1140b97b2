import { type Observable, map } from 'rxjs';
import type { CurrentSession } from '@session/records/current-session';
import { AuthTokenKind, type AuthTokensStorage } from './auth-tokens-storage';

/** How the requests of one call are sent. */
export interface AuthRequestOptions {
  /**
   * Skip headers for each of them. The handling of a refused token passes SKIP_TOKEN_INTERCEPTOR_HEADERS: it waits for
   * these requests, and their refusal must not wait for it.
   */
  ignoreInterceptors?: readonly string[];
}

export interface SessionCheckOptions extends AuthRequestOptions {
  /** A toast tells the user when there was no answer. */
  isAskedByUser?: boolean;
  /** The session known so far is over: without an answer there is none. */
  isKnownSessionOver?: boolean;
}

/** What the requests of a login need of its session. */
export abstract class BaseAuthService {
  constructor(protected readonly tokensStorage: AuthTokensStorage) {}

  /** Speaks once, when the first session has been loaded or could not be. */
  abstract readonly isInitialized$: Observable<void>;

  /** The session loaded last, and each one after it; listen to it once `isInitialized$` has spoken. */
  abstract readonly currentSession$: Observable<CurrentSession | null>;

  /** Loads the session again and publishes it; without an answer the session known so far stays. */
  abstract checkCurrentSession(options?: SessionCheckOptions): Observable<unknown>;

  /** One renewal for all who ask while it runs. */
  abstract prolongAccessToken(): Observable<unknown>;

  /** Ends the session at the gateway and forgets the login. */
  abstract logout(): Observable<unknown>;

  isUserLoggedIn(): Observable<boolean> {
    return this.tokensStorage.readToken(AuthTokenKind.refresh).pipe(map((token) => !!token));
  }

  getBearerToken(useRefresh = false): Observable<string | null> {
    return this.tokensStorage.getBearerToken(useRefresh);
  }
}

/** The injection key of the error handling of requests. */
export abstract class AbstractAuthService extends BaseAuthService {}
