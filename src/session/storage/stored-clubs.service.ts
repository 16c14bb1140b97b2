import { Injectable, inject } from '@angular/core';
import { type Observable, defer, firstValueFrom } from 'rxjs';
import { KeyValueStorageService } from '@core/platform/key-value-storage.service';
import { AuthTokensSecureStorageService } from './auth-tokens-secure-storage.service';
import { type StoredClubs, parseStoredClubs, tokenKeysOf } from './stored-clubs';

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
    return defer(() => this.enqueue(() => this.run(change)));
  }

  /** Forgets every club and login, readable or not. A key store that doesn't open keeps tokens that nobody knows any more. */
  removeAll$(): Observable<void> {
    return defer(() =>
      this.enqueue(async () => {
        await firstValueFrom(this.storage.remove$(KEY));
        await this.removeTokens(await firstValueFrom(this.tokens.getKeys$()).catch(() => []));
      }),
    );
  }

  private enqueue<T>(change: () => Promise<T>): Promise<T> {
    const result = this.lastChange.then(change);
    this.lastChange = result.catch(() => undefined);
    return result;
  }

  private async run<T>(change: (clubs: StoredClubs) => T | Promise<T>): Promise<T> {
    const clubs = await this.load();
    const keysBefore = tokenKeysOf(clubs);
    const result = await change(clubs);
    await firstValueFrom(this.storage.set$(KEY, JSON.stringify(Object.fromEntries(clubs))));
    const keysAfter = new Set(tokenKeysOf(clubs));
    await this.removeTokens(keysBefore.filter((key) => !keysAfter.has(key)));
    return result;
  }

  private async removeTokens(keys: readonly string[]): Promise<void> {
    await Promise.allSettled(keys.map((key) => firstValueFrom(this.tokens.remove$(key))));
  }

  private async load(): Promise<StoredClubs> {
    return parseStoredClubs(await firstValueFrom(this.storage.get$(KEY)));
  }
}
