import { Injectable, inject } from '@angular/core';
import { type Observable, catchError, map, of, switchMap } from 'rxjs';
import { KeyValueStorageService } from '@core/platform/key-value-storage.service';
import type { ScheduledUserInClub } from '@session/records/user-in-club-id';

const KEY = 'ClubManager::ScheduledUserInClubMemberIdService';

/** The login and member that the next start opens, once. */
@Injectable({ providedIn: 'root' })
export class ScheduledUserInClubMemberIdService {
  private readonly storage = inject(KeyValueStorageService);

  scheduleUserInClubMemberId(value: ScheduledUserInClub): Observable<void> {
    return this.storage.set$(KEY, JSON.stringify(value));
  }

  /** A value that can't be read counts as none. */
  consumeUserInClubMemberId(): Observable<ScheduledUserInClub | null> {
    return this.storage.get$(KEY).pipe(
      switchMap((text) =>
        text
          ? this.clearScheduledUserInClubMemberId().pipe(map(() => JSON.parse(text) as ScheduledUserInClub | null))
          : of(null),
      ),
      catchError(() => of(null)),
    );
  }

  clearScheduledUserInClubMemberId(): Observable<void> {
    return this.storage.remove$(KEY).pipe(catchError(() => of(undefined)));
  }
}
