import { Injectable, inject } from '@angular/core';
import { type Observable, defer, firstValueFrom } from 'rxjs';
import { KeyValueStorageService } from '@core/platform/key-value-storage.service';
import { AuthTokensSecureStorageService } from './auth-tokens-secure-storage.service';
import { type StoredClubEntry, type StoredClubs, tokenKeysOf } from './stored-clubs';

const KEY = 'ClubManager::StoredClubs';

/** The one value that holds all paired clubs: who changes it rewrites it, so the changes stand in a queue. */
@Injectable({ providedIn: 'root' })
export class StoredClubsService {
  private readonly storage = inject(KeyValueStorageService);
  private readonly tokens = inject(AuthTokensSecureStorageService);
  private lastChange: Promise<unknown> = Promise.resolve();

  /** Reads what the changes asked for so far will have left. */
  read$<T>(choose: (clubs: StoredClubs) => T | Promise<T>): Observable<T> {
    return defer(() => this.lastChange.then(() => this.load()).then(choose));
  }

  /** Lets the callback change the clubs and writes them back, unless it fails. Tokens that no login names go last. */
  change$<T>(change: (clubs: StoredClubs) => T | Promise<T>): Observable<T> {
    return defer(() => {
      const result = this.lastChange.then(() => this.run(change));
      this.lastChange = result.catch(() => undefined);
      return result;
    });
  }

  private async run<T>(change: (clubs: StoredClubs) => T | Promise<T>): Promise<T> {
    const clubs = await this.load();
    const keysBefore = tokenKeysOf(clubs);
    const result = await change(clubs);
    await firstValueFrom(this.storage.set$(KEY, JSON.stringify(Object.fromEntries(clubs))));
    const keysAfter = new Set(tokenKeysOf(clubs));
    const unnamed = keysBefore.filter((key) => !keysAfter.has(key));
    await Promise.allSettled(unnamed.map((key) => firstValueFrom(this.tokens.remove$(key))));
    return result;
  }

  private async load(): Promise<StoredClubs> {
    const text = await firstValueFrom(this.storage.get$(KEY));
    return new Map(Object.entries(text ? (JSON.parse(text) as Record<string, StoredClubEntry>) : {}));
  }
}
