import { Injectable, inject } from '@angular/core';
import { type Observable, filter, switchMap, tap } from 'rxjs';
import { type UserInClubReference, hasMemberOrClubId } from '@session/records/user-in-club-id';
import { ClubManagerService } from './club-manager.service';

/** Offers a login that a link, a push message or a change of member asked for and the phone doesn't have. */
@Injectable({ providedIn: 'root' })
export class MissingUserInClubService {
  private readonly clubManager = inject(ClubManagerService);

  /** For a page while it is shown. Each missing login is offered once; the next one takes the place of its form. */
  observeMissingUserInClub(openLogin: (missing: UserInClubReference) => Observable<unknown>): Observable<unknown> {
    return this.clubManager.missingUserInClub$.pipe(
      filter((reference) => reference !== null),
      filter(hasMemberOrClubId),
      tap(() => this.clubManager.resetMissingUserInClub()),
      switchMap(openLogin),
    );
  }
}
