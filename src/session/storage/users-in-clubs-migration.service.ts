import { ErrorHandler, Injectable, inject } from '@angular/core';
import { type Observable, defer, firstValueFrom } from 'rxjs';
import { DebugError } from '@core/errors/debug-error';
import { KeyValueStorageService } from '@core/platform/key-value-storage.service';
import { LegacyStoredClub } from '@session/records/legacy-stored-club';
import type { LegacyStoredUser } from '@session/records/legacy-stored-user';
import { toStoredUser } from '@session/records/to-stored-user';
import { UsedClub } from '@session/records/used-club';
import { UserInClub } from '@session/records/user-in-club';
import { AuthTokensSecureStorageService } from './auth-tokens-secure-storage.service';
import { TOKEN_KINDS, tokenKeysOf } from './stored-clubs';
import { StoredClubsService } from './stored-clubs.service';
import { UsersInClubsService } from './users-in-clubs.service';

const VERSION = 'ClubManager::MigrationVersion';
const CURRENT_VERSION = '4';

const ALL_USED_CLUBS = 'ClubManager::AllUsedClubs';
const USERS_IN_CLUB = 'ClubManager::UsersInClub';
const AUTH_TOKENS = 'ClubManager::AuthTokens';

/** Brings clubs and logins that an older version of the app has stored to the current layout. */
@Injectable({ providedIn: 'root' })
export class UsersInClubsMigrationService {
  private readonly storage = inject(KeyValueStorageService);
  private readonly tokens = inject(AuthTokensSecureStorageService);
  private readonly storedClubs = inject(StoredClubsService);
  private readonly usersInClubs = inject(UsersInClubsService);
  private readonly errorHandler = inject(ErrorHandler);

  /** By the version of the older layout; the oldest has none. */
  private readonly conversions = new Map([
    [null, () => this.joinSeparateLists()],
    ['2', () => this.dropLoginsWithoutToken()],
    ['3', () => this.secureTokensOfPreferences()],
  ]);

  /** Once a start, before a login is read. Never fails: logins that can't be converted are lost. */
  migrate$(): Observable<void> {
    return defer(async () => {
      await this.reportFailure(() => this.convert());
      await Promise.all([
        this.reportFailure(() => this.removeOldKeys()),
        this.reportFailure(() => this.secureInlineTokens()),
      ]);
    });
  }

  private async convert(): Promise<void> {
    const convert = this.conversions.get(await this.read(VERSION));
    await convert?.().catch(convert);
  }

  /** The version comes first: interrupted the other way round, the next start would convert emptiness over the result. */
  private async removeOldKeys(): Promise<void> {
    await firstValueFrom(this.storage.set$(VERSION, CURRENT_VERSION));
    await Promise.all(
      [ALL_USED_CLUBS, USERS_IN_CLUB, AUTH_TOKENS].map((key) => firstValueFrom(this.storage.remove$(key))),
    );
  }

  /** The oldest layout: a list of clubs and one of logins, which may name a club that the other list lacks. */
  private async joinSeparateLists(): Promise<void> {
    const logins = (await this.readList(USERS_IN_CLUB, UserInClub)).filter(({ user }) => !!user);
    const clubs = new Map((await this.readList(ALL_USED_CLUBS, UsedClub)).map((club) => [club.club.uuid, club]));
    for (const login of logins) if (!clubs.has(login.club.uuid)) clubs.set(login.club.uuid, new UsedClub(login));
    for (const [uuid, club] of clubs) {
      const ownLogins = logins.filter((login) => login.club.uuid === uuid);
      await this.storeWithLogins(club, ownLogins.map(toStoredUser));
    }
    await this.removeUnnamedTokens();
  }

  /** The tokens lie in the secure storage already, but not those of every login. */
  private async dropLoginsWithoutToken(): Promise<void> {
    for (const club of await firstValueFrom(this.usersInClubs.loadStoredClubs$())) {
      const logins = club.storedUsers.filter((login) => login.refresh_token);
      if (club.storedUsers.length) await this.storeWithLogins(club, logins);
    }
    await this.removeUnnamedTokens();
  }

  private async secureTokensOfPreferences(): Promise<void> {
    const table = JSON.parse((await this.read(AUTH_TOKENS)) ?? '{}') as Record<string, string>;
    for (const key of await firstValueFrom(this.tokens.getKeys$())) await firstValueFrom(this.tokens.remove$(key));
    for (const [key, token] of Object.entries(table)) await firstValueFrom(this.tokens.set$(key, token));
    await this.dropLoginsWithoutToken();
  }

  /** Earlier builds wrote the current layout with the tokens inside. */
  private async secureInlineTokens(): Promise<void> {
    const withInlineTokens = await firstValueFrom(
      this.storedClubs.read$((clubs) =>
        [...clubs.keys()].filter((uuid) =>
          Object.values(clubs.get(uuid)?.users ?? {}).some((login) => TOKEN_KINDS.some((kind) => !!login[kind])),
        ),
      ),
    );
    if (!withInlineTokens.length) return;
    for (const club of await firstValueFrom(this.usersInClubs.loadStoredClubs$())) {
      if (withInlineTokens.includes(club.club.uuid)) await this.storeWithLogins(club, club.storedUsers);
    }
  }

  private storeWithLogins({ club, apiEnvironment }: UsedClub, logins: readonly LegacyStoredUser[]): Promise<void> {
    const users = Object.fromEntries(logins.map((login) => [login.id, login]));
    const storedClub = new LegacyStoredClub({ club, apiEnvironment, users });
    return firstValueFrom(this.usersInClubs.storeClub$(storedClub, { overrideStoredUsers: true }));
  }

  /** Such as those of an earlier installation, which a phone may keep. */
  private async removeUnnamedTokens(): Promise<void> {
    const named = await firstValueFrom(this.storedClubs.read$(tokenKeysOf));
    const keys = await firstValueFrom(this.tokens.getKeys$());
    for (const key of keys.filter((key) => !named.includes(key))) await firstValueFrom(this.tokens.remove$(key));
  }

  private read(key: string): Promise<string | null> {
    return firstValueFrom(this.storage.get$(key));
  }

  /** What isn't a list counts as an empty one; entries without a club can't be reached any more. */
  private async readList<T extends UsedClub>(key: string, record: new (data: unknown) => T): Promise<T[]> {
    const list = parseJson(await this.read(key));
    return (Array.isArray(list) ? list : []).map((entry) => new record(entry)).filter(({ club }) => !!club?.uuid);
  }

  private async reportFailure(step: () => Promise<void>): Promise<void> {
    try {
      await step();
    } catch (originalError) {
      const message = '[ClubManager]: Migrating to new club storage format failed.';
      this.errorHandler.handleError(new DebugError(message, { originalError }));
    }
  }
}

function parseJson(text: string | null): unknown {
  try {
    return JSON.parse(text ?? 'null');
  } catch {
    return null;
  }
}
