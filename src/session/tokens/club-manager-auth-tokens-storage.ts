import { Injectable, inject } from '@angular/core';
import { type Observable, map, of, switchMap, take, throwError } from 'rxjs';
import { type AuthTokenKind, AuthTokensStorage } from '@core/platform/auth-tokens-storage';
import type { UserInClub } from '@session/records/user-in-club';
import { ClubManagerService } from '@session/selection/club-manager.service';
import { UsersInClubsService } from '@session/storage/users-in-clubs.service';

/** The tokens of the selected login. Everything here waits until a login or none has been selected. */
@Injectable({ providedIn: 'root' })
export class ClubManagerAuthTokensStorage extends AuthTokensStorage {
  private readonly clubManager = inject(ClubManagerService);
  private readonly usersInClubs = inject(UsersInClubsService);

  /** Tokens enter the storage with their whole login only. */
  storeToken(): Observable<never> {
    return throwError(() => new Error('Store the login with `UsersInClubsService`.'));
  }

  readToken(kind: AuthTokenKind): Observable<string | null> {
    return this.withLogin((login) => of(login[kind]?.token ?? null));
  }

  /** A login without a refresh token is over, whatever else it holds. */
  getBearerToken(useRefresh = false): Observable<string | null> {
    return this.withLogin(({ refresh_token, access_token }) => {
      const token = refresh_token?.token && (useRefresh ? refresh_token : access_token)?.token;
      return of(token ? `Bearer ${token}` : null);
    });
  }

  /** Memory follows the storage, or the app would go on with the token. */
  removeToken(kind: AuthTokenKind): Observable<void> {
    return this.withLogin(({ id }) =>
      this.usersInClubs
        .removeStoredToken$(id, kind)
        .pipe(switchMap(() => this.clubManager.refreshSelectedUserInClub(id))),
    ).pipe(map(() => undefined));
  }

  /** Forgets the login. Memory keeps it until the app starts anew: the logout still signs its requests with it. */
  removeAllTokens(): Observable<void> {
    return this.withLogin(({ id }) => this.usersInClubs.removeStoredUserInClub$(id)).pipe(map(() => undefined));
  }

  private withLogin<T>(answer: (login: UserInClub) => Observable<T>): Observable<T | null> {
    return this.clubManager.selectedUserInClub$.pipe(
      take(1),
      switchMap((login) => (login ? answer(login) : of(null))),
    );
  }
}
