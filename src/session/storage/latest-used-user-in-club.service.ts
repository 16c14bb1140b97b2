import { Injectable, inject } from '@angular/core';
import { type Observable, catchError, map, of } from 'rxjs';
import { KeyValueStorageService } from '@core/platform/key-value-storage.service';
import type { UserInClubReference } from '@session/records/user-in-club-id';

const KEY = 'ClubManager::LatestUserInClubId';

/** Remembers which login was open last, for the next start. */
@Injectable({ providedIn: 'root' })
export class LatestUsedUserInClubService {
  private readonly storage = inject(KeyValueStorageService);

  storeLatestUsedUserInClubId(reference: UserInClubReference): Observable<void> {
    return this.storage.set$(KEY, JSON.stringify(reference));
  }

  /** A value that can't be read is forgotten. */
  getLatestUsedUserInClubId(): Observable<UserInClubReference | null> {
    return this.storage.get$(KEY).pipe(
      map((text) => (text ? (JSON.parse(text) as UserInClubReference | null) : null)),
      catchError(() => this.clearLatestUsedUserInClubId().pipe(map(() => null))),
    );
  }

  clearLatestUsedUserInClubId(): Observable<void> {
    return this.storage.remove$(KEY).pipe(catchError(() => of(undefined)));
  }
}
