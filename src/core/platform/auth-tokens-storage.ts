import type { Observable } from 'rxjs';

export enum AuthTokenKind {
  refresh = 'refresh_token',
  access = 'access_token',
}

/** The tokens of the selected login. */
export abstract class AuthTokensStorage {
  abstract storeToken(kind: AuthTokenKind, token: string): Observable<unknown>;
  abstract readToken(kind: AuthTokenKind): Observable<string | null>;
  abstract removeToken(kind: AuthTokenKind): Observable<unknown>;
  abstract removeAllTokens(): Observable<unknown>;
  /** "Bearer " and the token, or null without one. */
  abstract getBearerToken(useRefresh?: boolean): Observable<string | null>;
}
