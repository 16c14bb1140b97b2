import { Injectable, type OnDestroy, inject } from '@angular/core';
import { BehaviorSubject, type Observable, catchError, filter, map, of, switchMap, tap, throwError } from 'rxjs';
import type { UserInClub } from '@session/records/user-in-club';
import { type UserInClubId, type UserInClubReference, hasMemberOrClubId } from '@session/records/user-in-club-id';
import { LatestUsedUserInClubService } from '@session/storage/latest-used-user-in-club.service';
import { UsersInClubsService } from '@session/storage/users-in-clubs.service';
import { SelectingUserInClubFailedError } from './selecting-user-in-club-failed-error';

/** The one login for which the whole app acts. Use `UserInClubSelectorService` to change to another. */
@Injectable({ providedIn: 'root' })
export class ClubManagerService implements OnDestroy {
  private readonly usersInClubs = inject(UsersInClubsService);
  private readonly latestUsed = inject(LatestUsedUserInClubService);
  private readonly selected$ = new BehaviorSubject<UserInClub | null | undefined>(undefined);
  private readonly missing$ = new BehaviorSubject<UserInClubReference | null>(null);

  /** Silent until the start-up has chosen a login or none; whoever asks earlier waits. */
  readonly selectedUserInClub$: Observable<UserInClub | null> = this.selected$.pipe(
    filter((login) => login !== undefined),
  );

  /** A login that was asked for and is not on this phone; a page can offer to sign in. */
  readonly missingUserInClub$: Observable<UserInClubReference | null> = this.missing$.asObservable();

  /**
   * Publishes the stored login and remembers it as the latest used. One that is not stored selects none; one that can't be
   * read fails. Who has just read the login hands it over: a phone takes its time to open its key store.
   */
  selectUserInClub(reference: UserInClubReference | null, stored?: UserInClub): Observable<void> {
    if (!reference) return this.selectNone();
    return (stored ? of(stored) : this.loadStoredUserInClub(reference)).pipe(
      switchMap((login) => this.latestUsed.storeLatestUsedUserInClubId(reference).pipe(map(() => login))),
      map((login) => this.selected$.next(login)),
      catchError((error: unknown) =>
        error instanceof SelectingUserInClubFailedError && !error.isUnreadable
          ? this.selectNoneFor(error.extra.userInClubId)
          : throwError(() => error),
      ),
    );
  }

  /** Selects none until the next start, which opens the login again. */
  pauseSelection(): void {
    this.selected$.next(null);
  }

  /** Memory follows what has been stored of a login, provided that it is still stored and selected. */
  refreshSelectedUserInClub(id: UserInClubId): Observable<void> {
    return this.usersInClubs.getStoredUserInClub$(id).pipe(
      switchMap((login) => {
        if (!login || !this.selected$.value?.doesMatchId(id)) return of(undefined);
        this.selected$.next(login);
        return this.latestUsed.storeLatestUsedUserInClubId(id);
      }),
    );
  }

  /**
   * Fails with `SelectingUserInClubFailedError` when the phone has no such login, or has lost its tokens: a backup brings the
   * logins to a new phone, but never these.
   */
  loadStoredUserInClub(reference: UserInClubReference): Observable<UserInClub> {
    return this.usersInClubs.getStoredUserInClub$(reference).pipe(
      catchError((originalError: unknown) => {
        const reason = 'Loading storedUserInClub failed.';
        throw new SelectingUserInClubFailedError({ userInClubId: reference, reason, originalError });
      }),
      switchMap((login) => {
        if (login?.refresh_token) return of(login);
        return this.failForMissing(login ? { ...reference, clubId: login.club.id } : reference);
      }),
    );
  }

  setMissingUserInClub(reference: UserInClubReference): void {
    this.missing$.next(reference);
  }

  resetMissingUserInClub(): void {
    this.missing$.next(null);
  }

  ngOnDestroy(): void {
    this.selected$.complete();
    this.missing$.complete();
  }

  private selectNone(): Observable<void> {
    return this.latestUsed.clearLatestUsedUserInClubId().pipe(map(() => this.selected$.next(null)));
  }

  private selectNoneFor(missing: UserInClubReference): Observable<void> {
    return this.selectNone().pipe(tap(() => hasMemberOrClubId(missing) && this.setMissingUserInClub(missing)));
  }

  private failForMissing(userInClubId: UserInClubReference): Observable<never> {
    const reason = 'Given userInClubId is not present in storage.';
    return this.usersInClubs.loadStoredClubs$().pipe(
      map((clubs) => {
        const clubStorage = clubs.map(({ club, storedUsers }) => ({
          clubUUID: club.uuid,
          userIds: storedUsers.map(({ id }) => id),
        }));
        throw new SelectingUserInClubFailedError({ userInClubId, reason, clubStorage });
      }),
    );
  }
}
