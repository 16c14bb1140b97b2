import { ErrorHandler, Injectable, inject } from '@angular/core';
import { type Observable, catchError, map, of, switchMap, take } from 'rxjs';
import { DebugError } from '@core/errors/debug-error';
import { deepEqual } from '@core/lib/deep-equal';
import type { CurrentSession } from '@session/records/current-session';
import { UsedClub } from '@session/records/used-club';
import type { UserInClub } from '@session/records/user-in-club';
import { ClubManagerService } from '@session/selection/club-manager.service';
import { UsersInClubsService } from '@session/storage/users-in-clubs.service';

/** Keeps what the phone remembers of the selected login's club as new as the session. */
@Injectable({ providedIn: 'root' })
export class StoredClubRefreshService {
  private readonly clubManager = inject(ClubManagerService);
  private readonly usersInClubs = inject(UsersInClubsService);
  private readonly errorHandler = inject(ErrorHandler);

  /** Gives the session back in any case; a failure is reported. */
  refreshFrom(session: CurrentSession): Observable<CurrentSession> {
    return this.clubManager.selectedUserInClub$.pipe(
      take(1),
      switchMap((login) => (login ? this.store(session, login) : of(undefined))),
      catchError((error: unknown) => {
        const message = 'Storing new club data after currentSession changed failed with error.';
        this.errorHandler.handleError(new DebugError(message, { original_error: error }));
        return of(undefined);
      }),
      map(() => session),
    );
  }

  /** Writes the club alone: the tokens of the login may have been renewed since the session was asked for. */
  private store({ club, environment }: CurrentSession, login: UserInClub): Observable<void> {
    if (!club || club.uuid !== login.club.uuid) throw new Error("The session is not one of the login's club.");
    const environmentType = environment ?? login.apiEnvironment.environmentType;
    const apiEnvironment = { ...login.apiEnvironment, clubId: club.id, clubUUID: club.uuid, environmentType };
    const usedClub = new UsedClub({ club, apiEnvironment });
    if (deepEqual(usedClub.inCreateFormat, login.inCreateFormat)) return of(undefined);
    return this.usersInClubs
      .updateUsedClub$(usedClub)
      .pipe(switchMap(() => this.clubManager.refreshSelectedUserInClub(login.id)));
  }
}
