import { TestBed } from '@angular/core/testing';
import { EMPTY, NEVER, type Observable, firstValueFrom, of, throwError, toArray } from 'rxjs';
import { FileSystemCacheService } from '@core/platform/file-system-cache.service';
import { KeyValueStorageService } from '@core/platform/key-value-storage.service';
import { RestartService } from '@core/platform/restart.service';
import { SecureStorageService } from '@core/platform/secure-storage.service';
import { Club } from '@core/records/club';
import { ClubApiValidityService } from '@session/club-gateway/club-api-validity.service';
import { ClubsApiService } from '@session/club-gateway/clubs-api.service';
import { UserSessionsApiService } from '@session/club-gateway/user-sessions-api.service';
import { OtpRequiredLoginResponse } from '@session/records/otp-required-login-response';
import { type StoredTokens, toStoredTokens } from '@session/records/stored-tokens';
import { inClubPreferenceKey } from '@session/selection/in-club-preference-key';
import { UserInClubSelectorService } from '@session/selection/user-in-club-selector.service';
import { UsersInClubsService } from '@session/storage/users-in-clubs.service';
import { createToken } from '@session/testing/create-token';
import { createUserInClub } from '@session/testing/create-user-in-club';
import { MemoryKeyValueStorage } from '@session/testing/memory-key-value-storage';
import { ClubManagerActionsService, type LoginRequest } from './club-manager-actions.service';
import { ClubEssentialDataMissingError } from './pairing/club-essential-data-missing-error';
import { OneTimeCodeMissingError } from './signing-in/one-time-code-missing-error';

const usedClub = createUserInClub();
const { clubUUID } = usedClub.id;
const loginData = { email: 'ann@example.org ', password: 'secret' };
const refresh_token = { token: createToken({ jti: 700, sub: 7 }) };
const access_token = { token: createToken({ jti: 701, sub: 7, mid: 71 }) };
const tokens = toStoredTokens({ refresh_token, access_token });
const codeAsked = new OtpRequiredLoginResponse({ authentication_code: 'half' });

describe('ClubManagerActionsService', () => {
  const createUserInClubSession = vi.fn();
  const selectUserInClub = vi.fn(() => NEVER);
  const restart = vi.fn();
  const deleteDirectory = vi.fn(() => of(undefined));
  const getClubEssentialData = vi.fn();

  beforeEach(() => {
    vi.clearAllMocks();
    TestBed.configureTestingModule({
      providers: [
        { provide: KeyValueStorageService, useValue: new MemoryKeyValueStorage() },
        { provide: SecureStorageService, useValue: new MemoryKeyValueStorage() },
        { provide: UserSessionsApiService, useValue: { createUserInClubSession } },
        { provide: ClubsApiService, useValue: { getClubByAppCode: () => of(new Club({ id: 12, uuid: clubUUID })) } },
        { provide: ClubApiValidityService, useValue: { getClubEssentialData } },
        { provide: UserInClubSelectorService, useValue: { selectUserInClub } },
        { provide: FileSystemCacheService, useValue: { deleteDirectory } },
        { provide: RestartService, useValue: { restart } },
      ],
    });
  });

  const actions = () => TestBed.inject(ClubManagerActionsService);
  const storage = () => TestBed.inject(UsersInClubsService);
  const storedLogins = () => firstValueFrom(storage().getStoredUsersInClubs$());
  const logIn = (answer: Observable<unknown>, request: Partial<LoginRequest> = {}) => {
    createUserInClubSession.mockReturnValue(answer);
    return firstValueFrom(actions().loginUserInClub({ usedClub, loginData, ...request }));
  };

  const answers: [
    name: string,
    answer: unknown,
    consumer: LoginRequest['OTPConsumer$'],
    memberId: number | undefined,
  ][] = [
    ['a member', tokens, undefined, 71],
    [
      'a user who has yet to choose a member',
      toStoredTokens({ refresh_token, access_token: null }),
      undefined,
      undefined,
    ],
    ['a one-time code', codeAsked, () => of<StoredTokens>(tokens), 71],
  ];
  it.each(answers)('stores and opens the login of %s', async (_, answer, OTPConsumer$, memberId) => {
    void logIn(of(answer), { OTPConsumer$ });
    await vi.waitFor(() => expect(selectUserInClub).toHaveBeenCalledWith({ clubUUID, userId: 7 }));
    const [login, ...others] = await storedLogins();
    expect(others).toEqual([]);
    expect(login.user.email).toBe(loginData.email);
    expect(login.member_id ?? undefined).toBe(memberId);
  });

  const refusals: [
    name: string,
    answer: Observable<unknown>,
    consumer: LoginRequest['OTPConsumer$'],
    error: unknown,
  ][] = [
    ['refused', throwError(() => new Error('Refused')), undefined, new Error('Refused')],
    ['left at the one-time code', of(codeAsked), () => EMPTY, new OneTimeCodeMissingError()],
    [
      'where no code can be typed',
      of(codeAsked),
      undefined,
      new Error('You must provide an OTP consumer to use this feature'),
    ],
  ];
  it.each(refusals)('stores nothing of a login that is %s', async (_, answer, OTPConsumer$, error) => {
    await expect(logIn(answer, { OTPConsumer$ })).rejects.toThrow((error as Error).message);
    expect(await storedLogins()).toEqual([]);
  });

  it('asks for the member of an invitation', async () => {
    createUserInClubSession.mockReturnValue(EMPTY);
    await firstValueFrom(actions().loginUserInClub({ usedClub, loginData, memberId: 71 }).pipe(toArray()));
    expect(createUserInClubSession).toHaveBeenCalledWith(expect.anything(), loginData.email, loginData.password, 71);
  });

  it('finds no club where the gateway tells nothing about it', async () => {
    getClubEssentialData.mockReturnValue(of('unreachable'));
    await expect(firstValueFrom(actions().loadClubByAppCode({ appCode: '123456' }))).rejects.toBeInstanceOf(
      ClubEssentialDataMissingError,
    );
  });

  it('forgets a club that goes, and starts anew when it was the last one', async () => {
    const other = createUserInClub({ club: { ...usedClub.club, uuid: 'club-b' } });
    await firstValueFrom(storage().storeUsedClub$(usedClub));
    await firstValueFrom(storage().storeUsedClub$(other));
    const preferences = TestBed.inject(KeyValueStorageService);
    const keys = [clubUUID, 'club-b'].map((uuid) => inClubPreferenceKey('Lists', uuid));
    for (const key of keys) await firstValueFrom(preferences.set$(key, 'as it was left'));

    await firstValueFrom(actions().removeStoredClub({ clubUUID }));
    expect(deleteDirectory).toHaveBeenCalledTimes(1);
    expect(await Promise.all(keys.map((key) => firstValueFrom(preferences.get$(key))))).toEqual([
      null,
      'as it was left',
    ]);
    expect(restart).not.toHaveBeenCalled();
    await firstValueFrom(actions().removeStoredClub({ clubUUID: 'club-b' }));
    expect(restart).toHaveBeenCalledTimes(1);
    await expect(firstValueFrom(actions().removeStoredClub({ clubUUID }))).rejects.toThrow();
  });
});
