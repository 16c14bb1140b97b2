import { type Observable, map } from 'rxjs';
import { AuthTokenKind, type AuthTokensStorage } from './auth-tokens-storage';

/** What the requests of a login need of its session. */
export abstract class BaseAuthService {
  constructor(protected readonly tokensStorage: AuthTokensStorage) {}

  /** Speaks once, when the first session has been loaded or could not be. */
  abstract readonly isInitialized$: Observable<void>;

  /** Loads the session again and publishes it. */
  abstract checkCurrentSession(): Observable<unknown>;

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
