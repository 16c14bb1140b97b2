import { Injectable, inject } from '@angular/core';
import { nanoid } from 'nanoid';
import { firstValueFrom } from 'rxjs';
import type { AuthTokenKind } from '@core/platform/auth-tokens-storage';
import { LegacyStoredUser } from '@session/records/legacy-stored-user';
import { UserInClubToken } from '@session/records/user-in-club-token';
import { AuthTokensSecureStorageService } from './auth-tokens-secure-storage.service';
import { type StoredUserEntry, TOKEN_KEY_FIELDS, TOKEN_KINDS } from './stored-clubs';

/** Parts the logins from their tokens when they are stored, and joins them when they are read. */
@Injectable({ providedIn: 'root' })
export class StoredUserTokensService {
  private readonly tokens = inject(AuthTokensSecureStorageService);

  async read(entry: StoredUserEntry): Promise<LegacyStoredUser> {
    const user = new LegacyStoredUser(entry);
    const read = async (kind: AuthTokenKind): Promise<void> => {
      const key = user[TOKEN_KEY_FIELDS[kind]];
      const token = key ? await firstValueFrom(this.tokens.get$(key)) : null;
      if (token) user[kind] = new UserInClubToken({ token });
    };
    await Promise.all(TOKEN_KINDS.map(read));
    return user;
  }

  /** A login keeps the keys of its tokens; only a first token gets a fresh one. */
  async write(user: LegacyStoredUser, known: StoredUserEntry = {}): Promise<StoredUserEntry> {
    const entry = new LegacyStoredUser(user);
    for (const kind of TOKEN_KINDS) {
      const field = TOKEN_KEY_FIELDS[kind];
      const token = user[kind]?.token;
      const key = token ? (user[field] ?? known[field] ?? nanoid()) : undefined;
      if (token && key) await firstValueFrom(this.tokens.set$(key, token));
      entry[field] = key;
    }
    return entry.inCreateFormat as StoredUserEntry;
  }
}
