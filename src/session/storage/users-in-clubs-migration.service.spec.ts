import { ErrorHandler } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { KeyValueStorageService } from '@core/platform/key-value-storage.service';
import { SecureStorageService } from '@core/platform/secure-storage.service';
import { createToken } from '@session/testing/create-token';
import { CLUB } from '@session/testing/create-user-in-club';
import { MemoryKeyValueStorage } from '@session/testing/memory-key-value-storage';
import { UsersInClubsMigrationService } from './users-in-clubs-migration.service';
import { UsersInClubsService } from './users-in-clubs.service';

const VERSION = 'ClubManager::MigrationVersion';
const STORED_CLUBS = 'ClubManager::StoredClubs';
const OLD_KEYS = ['ClubManager::AllUsedClubs', 'ClubManager::UsersInClub', 'ClubManager::AuthTokens'];
const SECRET = 'ClubManager::AuthTokensSecureStorageService::';

const refresh = createToken({ jti: 700, sub: 7 });
const access = createToken({ jti: 701, sub: 7, mid: 71 });
const apiEnvironment = { apiUrl: '/api/v2', serverUrl: '/server', clubId: 12, clubUUID: CLUB.uuid };
const withKeys = { refreshTokenKey: 'r7', accessTokenKey: 'a7', member_id: 71 };
const clubWith = (users: unknown) => JSON.stringify({ [CLUB.uuid]: { club: CLUB, apiEnvironment, users } });

describe('UsersInClubsMigrationService', () => {
  const start = async (preferences: MemoryKeyValueStorage, secrets: MemoryKeyValueStorage) => {
    const errorHandler = { handleError: vi.fn() };
    TestBed.resetTestingModule().configureTestingModule({
      providers: [
        { provide: KeyValueStorageService, useValue: preferences },
        { provide: SecureStorageService, useValue: secrets },
        { provide: ErrorHandler, useValue: errorHandler },
      ],
    });
    await firstValueFrom(TestBed.inject(UsersInClubsMigrationService).migrate$());
    const logins = await firstValueFrom(TestBed.inject(UsersInClubsService).getStoredUsersInClubs$());
    return {
      errorHandler,
      logins: logins.map(({ id, refresh_token, access_token }) => [id, refresh_token?.token, access_token?.token]),
    };
  };
  const memory = (entries: Record<string, string | null>) =>
    new MemoryKeyValueStorage(
      new Map(Object.entries(entries).filter((entry): entry is [string, string] => !!entry[1])),
    );

  const layouts: { name: string; preferences: Record<string, string | null>; secrets: Record<string, string> }[] = [
    {
      name: 'the oldest, with a login whose club is missing from the list of clubs',
      preferences: {
        [OLD_KEYS[0]]: '[]',
        [OLD_KEYS[1]]: JSON.stringify([
          {
            club: CLUB,
            apiEnvironment,
            user: { id: 7, email: 'ann@example.org' },
            refresh_token: { token: refresh },
            access_token: { token: access },
            member_id: 71,
          },
          { user: { id: 9 } },
        ]),
      },
      secrets: { [`${SECRET}left-over`]: 'of an earlier installation' },
    },
    {
      name: 'version 2, with a login that has lost its token',
      preferences: {
        [VERSION]: '2',
        [STORED_CLUBS]: clubWith({ 7: { id: 7, ...withKeys }, 8: { id: 8, refreshTokenKey: 'r8' } }),
      },
      secrets: { [`${SECRET}r7`]: refresh, [`${SECRET}a7`]: access, [`${SECRET}r9`]: 'unnamed' },
    },
    {
      name: 'version 3, with the tokens in the preferences',
      preferences: {
        [VERSION]: '3',
        [STORED_CLUBS]: clubWith({ 7: { id: 7, ...withKeys }, 8: { id: 8, refreshTokenKey: 'r8' } }),
        [OLD_KEYS[2]]: JSON.stringify({ r7: refresh, a7: access }),
      },
      secrets: {},
    },
    {
      name: 'version 4 with the tokens inside',
      preferences: {
        [VERSION]: '4',
        [STORED_CLUBS]: clubWith({
          7: { id: 7, refresh_token: { token: refresh }, access_token: { token: access }, member_id: 71 },
        }),
        [OLD_KEYS[2]]: 'left over in the clear',
      },
      secrets: {},
    },
  ];

  it.each(layouts)('converts $name', async ({ preferences, secrets }) => {
    const phone = memory(preferences);
    const keyStore = memory(secrets);
    const expected = [[{ clubUUID: CLUB.uuid, userId: 7 }, refresh, access]];
    const { logins, errorHandler } = await start(phone, keyStore);

    expect(logins).toEqual(expected);
    expect(errorHandler.handleError).not.toHaveBeenCalled();
    expect([...phone.entries.keys()].sort()).toEqual([VERSION, STORED_CLUBS].sort());
    expect([...phone.entries.values()].join()).not.toContain(refresh);
    expect([...keyStore.entries.values()].sort()).toEqual([refresh, access].sort());
    expect((await start(phone, keyStore)).logins).toEqual(expected);
  });

  it.each(layouts)('survives an end of the app at any write: $name', async ({ preferences, secrets }) => {
    for (let lastWrite = 0; lastWrite < 12; lastWrite++) {
      const phone = memory(preferences);
      const keyStore = memory(secrets);
      let writes = 0;
      const killed = new Promise<void>((resolve) => {
        for (const storage of [phone, keyStore]) {
          for (const method of ['set', 'delete'] as const) {
            const original = storage.entries[method].bind(storage.entries) as (...args: string[]) => never;
            storage.entries[method] = (...args: string[]) =>
              writes++ < lastWrite ? original(...args) : (resolve(), null as never);
          }
        }
      });
      await Promise.race([start(phone, keyStore), killed]);
      const { logins } = await start(
        new MemoryKeyValueStorage(new Map(phone.entries)),
        new MemoryKeyValueStorage(new Map(keyStore.entries)),
      );
      expect(logins, `killed after write ${lastWrite}`).toEqual([
        [{ clubUUID: CLUB.uuid, userId: 7 }, refresh, access],
      ]);
    }
  });

  it('reports a layout that it cannot read, and starts all the same', async () => {
    const phone = memory({ [VERSION]: '3', [OLD_KEYS[2]]: 'no JSON' });
    const { logins, errorHandler } = await start(phone, memory({}));
    expect(logins).toEqual([]);
    expect(errorHandler.handleError).toHaveBeenCalledOnce();
    expect(phone.entries).toEqual(new Map([[VERSION, '4']]));
  });
});
