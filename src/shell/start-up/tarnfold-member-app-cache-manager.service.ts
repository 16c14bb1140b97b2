import { Injectable, inject } from '@angular/core';
import { Directory, Filesystem } from '@capacitor/filesystem';
import { type Observable, catchError, defer, firstValueFrom, forkJoin, map, of } from 'rxjs';
import { APP_VERSION } from '@core/environment/app-version.token';
import { KeyValueStorageService } from '@core/platform/key-value-storage.service';
import { AfterStartService } from './after-start.service';

const LATEST_VERSION_KEY = 'CacheManager::LatestUserAppVersion';

/** Where earlier versions kept the files of the clubs. */
const LEGACY_CACHE = { path: 'IN_CLUB', directory: Directory.Cache };

/** Looks after the files that the app leaves on the phone. */
@Injectable()
export class TarnfoldMemberAppCacheManagerService {
  private readonly preferences = inject(KeyValueStorageService);
  private readonly appVersion = inject(APP_VERSION);
  private readonly afterStart = inject(AfterStartService);

  /** What earlier versions have left can lie there a little longer. A phone without room for the note starts without it. */
  checkCacheStatus(): Observable<void> {
    this.afterStart.run(() => firstValueFrom(this.truncateLegacyCaches()));
    return this.storeCurrentVersionName().pipe(catchError(() => of(undefined)));
  }

  truncateLegacyCaches(): Observable<void> {
    return defer(() => remove(LEGACY_CACHE));
  }

  storeCurrentVersionName(): Observable<void> {
    return this.preferences.set$(LATEST_VERSION_KEY, this.appVersion.full);
  }

  /** Removes all files; clubs, logins and settings stay. */
  clearAllFilesystemData(): Observable<void> {
    return defer(async () => {
      await Promise.all([Directory.Data, Directory.Cache, Directory.External].map(clearDirectory));
    });
  }

  clearAllData(): Observable<void> {
    const preferences$ = this.preferences.removeAll$().pipe(catchError(() => of(undefined)));
    return forkJoin([this.clearAllFilesystemData(), preferences$]).pipe(map(() => undefined));
  }
}

async function clearDirectory(directory: Directory): Promise<void> {
  const { files } = await Filesystem.readdir({ path: '', directory }).catch(() => ({ files: [] }));
  await Promise.all(files.map(({ name }) => remove({ path: name, directory })));
}

/** What is gone already, or can't go, is no reason to stop. */
async function remove(place: { path: string; directory: Directory }): Promise<void> {
  await Filesystem.rmdir({ ...place, recursive: true }).catch(() => undefined);
}
