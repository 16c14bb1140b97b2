import { Injectable, inject } from '@angular/core';
import { type Observable, switchMap, take } from 'rxjs';
import { stableDigest } from '@core/lib/stable-digest';
import { FileSystemCacheService } from '@core/platform/file-system-cache.service';
import { ClubManagerService } from './club-manager.service';

export class InClubCacheError extends Error {}

export class NoSelectedClubError extends InClubCacheError {}

/** Everything that is cached of one club; goes when the phone leaves the club. */
export async function inClubCacheDirectory(clubUUID: string): Promise<string> {
  return `IN_CLUB/${await stableDigest({ uuid: clubUUID })}`;
}

/** Cached files of the selected club. */
@Injectable({ providedIn: 'root' })
export class InClubCacheService {
  private readonly cache = inject(FileSystemCacheService);
  private readonly clubManager = inject(ClubManagerService);

  /** Fails with `FileSystemCacheMissError` when nothing is cached. */
  read(type: string, key: unknown): Observable<string | null> {
    return this.namespace(type).pipe(switchMap((namespace) => this.cache.read(namespace, key)));
  }

  store(type: string, key: unknown, text: string): Observable<void> {
    return this.namespace(type).pipe(switchMap((namespace) => this.cache.write(namespace, key, text)));
  }

  private namespace(type: string): Observable<string> {
    return this.clubManager.selectedUserInClub$.pipe(
      take(1),
      switchMap(async (login) => {
        if (!login) throw new NoSelectedClubError();
        return `${await inClubCacheDirectory(login.club.uuid)}/${type}`;
      }),
    );
  }
}
