import { ErrorHandler } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom, forkJoin } from 'rxjs';
import { KeyValueStorageService } from '@core/platform/key-value-storage.service';
import { AuthTokenKind } from '@core/platform/auth-tokens-storage';
import { SecureStorageService } from '@core/platform/secure-storage.service';
import { UsedClub } from '@session/records/used-club';
import { createToken } from '@session/testing/create-token';
import { CLUB, createUserInClub } from '@session/testing/create-user-in-club';
import { MemoryKeyValueStorage } from '@session/testing/memory-key-value-storage';
import { UsersInClubsService } from './users-in-clubs.service';

describe('UsersInClubsService', () => {
  const setUp = () => {
    const preferences = new MemoryKeyValueStorage();
    const secrets = new MemoryKeyValueStorage();
    const errorHandler = { handleError: vi.fn() };
    TestBed.configureTestingModule({
      providers: [
        { provide: KeyValueStorageService, useValue: preferences },
        { provide: SecureStorageService, useValue: secrets },
        { provide: ErrorHandler, useValue: errorHandler },
      ],
    });
    return { preferences, secrets, errorHandler, service: TestBed.inject(UsersInClubsService) };
  };
  const ann = createUserInClub();
  const bob = createUserInClub({ user: { id: 3, email: 'bob@example.org' }, access_token: null, member_id: null });

  it('stores logins whole, the texts of their tokens in the secure storage alone', async () => {
    const { preferences, secrets, service } = setUp();
    await firstValueFrom(service.storeUserInClub$(ann));
    await firstValueFrom(service.storeUserInClub$(bob));

    const texts = [...secrets.entries.values()];
    expect(texts).toEqual([ann.refresh_token?.token, ann.access_token?.token, bob.refresh_token?.token]);
    const stored = [...preferences.entries.values()].join();
    for (const text of texts) expect(stored).not.toContain(text);

    const [readBob, readAnn] = await firstValueFrom(service.getStoredUsersInClubs$());
    expect(readAnn).toEqual(ann);
    expect(readBob.id).toEqual({ clubUUID: CLUB.uuid, userId: 3 });
    expect(readBob.access_token).toBeUndefined();
  });

  it('loses none of several changes that are asked for at once', async () => {
    const { service } = setUp();
    const otherClub = new UsedClub({ club: { ...CLUB, uuid: 'club-b' }, apiEnvironment: {} });
    await firstValueFrom(
      forkJoin([service.storeUserInClub$(ann), service.storeUsedClub$(otherClub), service.storeUserInClub$(bob)]),
    );
    const clubs = await firstValueFrom(service.loadStoredClubs$());
    expect(clubs.map(({ club, storedUsers }) => [club.uuid, storedUsers.map(({ id }) => id)])).toEqual([
      ['club-a', [3, 7]],
      ['club-b', []],
    ]);
  });

  it('lets only its own gateway change a paired club', async () => {
    const { service } = setUp();
    await firstValueFrom(service.storeUserInClub$(ann));
    const [before] = await firstValueFrom(service.loadStoredClubs$());
    const club = { ...CLUB, id: 99, name: 'Rovers, free tickets', domain_name: 'evil.example', name_extra: 'U14' };
    const said = { club, apiEnvironment: { ...ann.apiEnvironment, environmentType: 'production' } };

    const paired = await firstValueFrom(service.storeUsedClub$(new UsedClub(said)));
    expect(paired).toMatchObject({ club: { ...CLUB, name_extra: 'U14' }, apiEnvironment: ann.apiEnvironment });
    await firstValueFrom(service.storeUserInClub$(createUserInClub(said)));
    expect(await firstValueFrom(service.loadStoredClubs$())).toEqual([before]);

    await firstValueFrom(service.updateUsedClub$(new UsedClub({ ...said, club: { ...CLUB, name: 'Rovers 04' } })));
    const [after] = await firstValueFrom(service.loadStoredClubs$());
    expect([after.club.name, after.apiEnvironment.environmentType]).toEqual(['Rovers 04', 'production']);
    expect(after.users).toEqual(before.users);
  });

  it('learns from a code at which gateway a club lives that an invitation has paired', async () => {
    const { service } = setUp();
    for (const environmentType of [undefined, 'staging', 'production'])
      await firstValueFrom(service.storeUsedClub$(new UsedClub({ club: CLUB, apiEnvironment: { environmentType } })));
    const [paired] = await firstValueFrom(service.loadStoredUsedClubs$());
    expect(paired.apiEnvironment.environmentType).toBe('staging');
  });

  it('goes on after a change that fails', async () => {
    const { service } = setUp();
    const refused = firstValueFrom(service.removeUsedClub$({ clubUUID: 'unknown' }));
    const accepted = firstValueFrom(service.storeUserInClub$(ann));
    await expect(refused).rejects.toThrow("[ClubManager]: Provided club for deletion doesn't exist.");
    await accepted;
    expect(await firstValueFrom(service.getStoredUserInClub$(ann.id))).toEqual(ann);
  });

  it('keeps the refresh token when an answer brings none, and the keys of the tokens', async () => {
    const { secrets, service } = setUp();
    await firstValueFrom(service.storeUserInClub$(ann));
    const keys = [...secrets.entries.keys()];
    const tokens = { access_token: createToken({ mid: 72 }) };
    const updated = await firstValueFrom(
      service.updateStoredUserInClubTokens$({ userInClub: ann, tokens, memberId: 72 }),
    );

    expect(updated.userInClubMemberId.memberId).toBe(72);
    expect(await firstValueFrom(service.getStoredUserInClub$(ann.id))).toEqual(updated);
    expect([...secrets.entries]).toEqual([
      [keys[0], ann.refresh_token?.token],
      [keys[1], tokens.access_token],
    ]);
  });

  it('brings no removed login back with tokens that come late', async () => {
    const { secrets, service } = setUp();
    await firstValueFrom(service.storeUserInClub$(ann));
    await firstValueFrom(service.removeStoredUserInClub$(ann.id));
    const late = service.updateStoredUserInClubTokens$({
      userInClub: ann,
      tokens: { access_token: 'late' },
      memberId: 71,
    });
    await expect(firstValueFrom(late)).rejects.toThrow('no longer stored');

    const [club] = await firstValueFrom(service.loadStoredClubs$());
    expect(club.storedUsers).toEqual([]);
    expect(secrets.entries.size).toBe(0);
  });

  it('forgets a single token without touching the login', async () => {
    const { secrets, service } = setUp();
    await firstValueFrom(service.storeUserInClub$(ann));
    await firstValueFrom(service.removeStoredToken$(ann.id, AuthTokenKind.access));
    const login = await firstValueFrom(service.getStoredUserInClub$(ann.id));
    expect(login?.access_token).toBeUndefined();
    expect(login?.refresh_token).toEqual(ann.refresh_token);
    expect(secrets.entries.size).toBe(1);
  });

  it('unpairs a club with logins only when told to', async () => {
    const { secrets, service } = setUp();
    await firstValueFrom(service.storeUserInClub$(ann));
    const { uuid: clubUUID } = CLUB;
    await expect(firstValueFrom(service.removeUsedClub$({ clubUUID }))).rejects.toThrow('active signings');
    await firstValueFrom(service.removeUsedClub$({ clubUUID, ignoreUsersInClubCheck: true }));
    expect(await firstValueFrom(service.loadStoredUsedClubs$())).toEqual([]);
    expect(secrets.entries.size).toBe(0);
  });

  it('answers a login whose token is gone, and reports it without any token', async () => {
    const { secrets, service, errorHandler } = setUp();
    await firstValueFrom(service.storeUserInClub$(ann));
    const [refreshEntry] = secrets.entries.keys();
    secrets.entries.delete(refreshEntry);
    const login = await firstValueFrom(service.getStoredUserInClub$(ann.id));
    expect(login?.user.email).toBe('ann@example.org');
    const [report] = errorHandler.handleError.mock.lastCall ?? [];
    expect(report.message).toBe('[ClubManager]: Failed to load refresh token from secure storage.');
    expect(JSON.stringify(report.extra)).not.toContain(ann.access_token?.token);
  });
});
