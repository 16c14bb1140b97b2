import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, type TestRequest, provideHttpClientTesting } from '@angular/common/http/testing';
import { ErrorHandler, importProvidersFrom } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { TranslocoService } from '@jsverse/transloco';
import { NEVER, type Observable, firstValueFrom, map, of, skip } from 'rxjs';
import { API_ENVIRONMENT } from '@core/api/api-environment.token';
import { GATEWAY_API_ENVIRONMENT } from '@core/environment/gateway-api-environment.token';
import { GATEWAY_API_ENVIRONMENTS } from '@core/environment/gateway-api-environments.token';
import { FailureNavigationService } from '@core/http/failure-navigation.service';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { AuthTokenKind, AuthTokensStorage } from '@core/platform/auth-tokens-storage';
import { KeyValueStorageService } from '@core/platform/key-value-storage.service';
import { PushNotificationsService, type PushToken } from '@core/platform/push-notifications.service';
import { RestartService } from '@core/platform/restart.service';
import { SecureStorageService } from '@core/platform/secure-storage.service';
import { ToastService } from '@core/platform/toast.service';
import { AuthService } from '@session/auth.service';
import type { UserInClub } from '@session/records/user-in-club';
import { ClubManagerService } from '@session/selection/club-manager.service';
import { UsersInClubsService } from '@session/storage/users-in-clubs.service';
import { createToken } from '@session/testing/create-token';
import { CLUB, createUserInClub } from '@session/testing/create-user-in-club';
import { MemoryKeyValueStorage } from '@session/testing/memory-key-value-storage';
import { ClubManagerAuthModule } from './club-manager-auth.module';

const SCHEDULED = 'ClubManager::ScheduledUserInClubMemberIdService';
const GATEWAY = 'https://staging.example.org/api/v2';
const session = { user: { id: 7 }, club: CLUB, environment: 'staging' };

describe('ClubManagerAuthService', () => {
  const setUp = async (
    login: UserInClub | null,
    requestToken: () => Observable<PushToken> = () => of({ value: 'phone' }),
  ) => {
    vi.useFakeTimers();
    const preferences = new MemoryKeyValueStorage();
    const restart = vi.fn();
    const open = vi.fn();
    const toast = vi.fn();
    const addresses = { apiUrl: `${GATEWAY}/`, serverUrl: '' };
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        importProvidersFrom(ClubManagerAuthModule.forRoot()),
        { provide: KeyValueStorageService, useValue: preferences },
        { provide: SecureStorageService, useValue: new MemoryKeyValueStorage() },
        { provide: RestartService, useValue: { restart } },
        { provide: FailureNavigationService, useValue: { open } },
        { provide: ToastService, useValue: { error: toast } },
        {
          provide: TranslocoService,
          useValue: { translate: (key: string) => key, selectTranslate: (key: string) => of(key) },
        },
        { provide: PagesRegisterService, useValue: { getRawPage: () => ({ absolutePath: '/club-manager' }) } },
        { provide: PushNotificationsService, useValue: { isAllowed: () => of(true), requestToken } },
        { provide: ErrorHandler, useValue: { handleError: vi.fn() } },
        { provide: GATEWAY_API_ENVIRONMENT, useValue: { apiUrl: 'https://default.example.org/', serverUrl: '' } },
        { provide: GATEWAY_API_ENVIRONMENTS, useValue: { staging: addresses } },
        {
          provide: API_ENVIRONMENT,
          useFactory: (clubManager: ClubManagerService) =>
            clubManager.selectedUserInClub$.pipe(map((selected) => selected?.apiEnvironment)),
          deps: [ClubManagerService],
        },
      ],
    });
    const usersInClubs = TestBed.inject(UsersInClubsService);
    const clubManager = TestBed.inject(ClubManagerService);
    if (login) await firstValueFrom(usersInClubs.storeUserInClub$(login));
    await firstValueFrom(clubManager.selectUserInClub(login?.id ?? null));
    const http = TestBed.inject(HttpTestingController);
    return {
      auth: TestBed.inject(AuthService),
      clubManager,
      open,
      preferences,
      restart,
      toast,
      usersInClubs,
      selected: () => firstValueFrom(clubManager.selectedUserInClub$),
      storedLogins: () => firstValueFrom(usersInClubs.getStoredUsersInClubs$()),
      /** The one request to the path, once it has been sent. */
      request: async (path: string): Promise<TestRequest> => {
        await vi.advanceTimersByTimeAsync(0);
        return http.expectOne((request) => request.url.endsWith(path));
      },
      requests: async (path: string): Promise<TestRequest[]> => {
        await vi.advanceTimersByTimeAsync(0);
        return http.match((request) => request.url.endsWith(path));
      },
    };
  };
  afterEach(() => vi.useRealTimers());

  const bearerOf = ({ request }: TestRequest) => request.headers.get('Authorization');

  it('loads the session of a user who has yet to choose a member with the refresh token', async () => {
    const login = createUserInClub({ access_token: null, member_id: null });
    const { auth, request } = await setUp(login);
    const answer = firstValueFrom(auth.readyCurrentSession$);
    auth.init();
    const sent = await request('/auth/current');
    expect(bearerOf(sent)).toBe(`Bearer ${login.refresh_token?.token}`);
    sent.flush(session);
    expect((await answer)?.user?.id).toBe(7);
  });

  const failures: [name: string, answer: (request: TestRequest) => void][] = [
    ['a refusal', (request) => request.flush({}, { status: 403, statusText: 'Forbidden' })],
    ['an answer without a club', (request) => request.flush({ user: session.user })],
    ['the session of another club', (request) => request.flush({ club: { ...CLUB, uuid: 'another' } })],
    ['no connection', (request) => request.error(new ProgressEvent('error'))],
    ['no answer at all', () => undefined],
  ];
  const gone = (request: TestRequest) => request.flush({}, { status: 404, statusText: 'Not Found' });

  it.each(failures)('starts on "My clubs" after %s, and keeps the login', async (_, answer) => {
    const { auth, open, request, storedLogins } = await setUp(createUserInClub());
    const isInitialized = vi.fn();
    auth.isInitialized$.subscribe(isInitialized);
    auth.init();
    answer(await request('/auth/current'));
    await vi.advanceTimersByTimeAsync(31_000);
    expect(isInitialized).toHaveBeenCalledOnce();
    expect(auth.currentSession$.value).toBeNull();
    expect(open).toHaveBeenCalledWith('/club-manager', expect.objectContaining({ replaceUrl: true }));
    expect(await storedLogins()).toHaveLength(1);
  });

  it.each([
    ['nobody answers', (request: TestRequest) => request.error(new ProgressEvent('error')), 'hints.no_answer.val'],
    ['the club is gone', gone, 'new_club.hints.club_does_not_exists.val'],
  ])('says why it starts on "My clubs" when %s', async (_, answer, reason) => {
    const { auth, request, toast } = await setUp(createUserInClub());
    auth.init();
    answer(await request('/auth/current'));
    await vi.advanceTimersByTimeAsync(0);
    expect(toast.mock.calls).toEqual([['shared/labels.fail.val', `modules.club_manager/${reason}`]]);
  });

  it.each(failures)('keeps a session that stands after %s, and tells whoever asked', async (_, answer) => {
    const { auth, open, request, toast } = await setUp(createUserInClub());
    auth.init();
    (await request('/auth/current')).flush(session);
    await vi.advanceTimersByTimeAsync(0);
    const published = vi.fn();
    auth.currentSession$.pipe(skip(1)).subscribe(published);
    for (const isAskedByUser of [false, true]) {
      const given = firstValueFrom(auth.checkCurrentSession({ isAskedByUser }));
      answer(await request('/auth/current'));
      await vi.advanceTimersByTimeAsync(31_000);
      expect((await given)?.user?.id).toBe(7);
      expect(toast).toHaveBeenCalledTimes(Number(isAskedByUser));
    }
    expect(published).not.toHaveBeenCalled();
    expect(open).not.toHaveBeenCalled();
  });

  it('has no session any more when its member is gone and nobody answers', async () => {
    const { auth, open, request } = await setUp(createUserInClub());
    auth.init();
    (await request('/auth/current')).flush(session);
    await vi.advanceTimersByTimeAsync(0);
    const given = firstValueFrom(auth.checkCurrentSession({ isKnownSessionOver: true }));
    (await request('/auth/current')).error(new ProgressEvent('error'));
    expect(await given).toBeNull();
    expect(auth.currentSession$.value).toBeNull();
    expect(open).toHaveBeenCalledOnce();
  });

  it('holds on to a session that has come while an older request failed', async () => {
    const { auth, open, requests } = await setUp(createUserInClub());
    auth.init();
    const [refused] = await requests('/auth/current');
    auth.checkCurrentSession().subscribe();
    const [repeated] = await requests('/auth/current');
    repeated.flush(session);
    await vi.advanceTimersByTimeAsync(0);
    refused.flush({}, { status: 403, statusText: 'Forbidden' });
    await vi.advanceTimersByTimeAsync(0);
    expect(auth.currentSession$.value?.user?.id).toBe(7);
    expect(open).not.toHaveBeenCalled();
  });

  it('remembers new club data without bringing back tokens that were renewed meanwhile', async () => {
    const { auth, request, selected } = await setUp(createUserInClub());
    auth.init();
    const slowSession = await request('/auth/current');
    const renewed = firstValueFrom(auth.prolongAccessToken());
    const tokens = { access_token: createToken({ mid: 71, jti: 2 }), refresh_token: createToken({ jti: 3 }) };
    (await request('/auth/tokens')).flush(tokens);
    await renewed;
    slowSession.flush({ ...session, club: { ...CLUB, name: 'Rovers United' }, environment: 'production' });
    await vi.advanceTimersByTimeAsync(0);

    const login = await selected();
    expect([login?.club.name, login?.apiEnvironment.environmentType]).toEqual(['Rovers United', 'production']);
    expect([login?.access_token?.token, login?.refresh_token?.token]).toEqual(Object.values(tokens));
  });

  it('renews once for all who ask, and to the end although they leave', async () => {
    const login = createUserInClub();
    const { auth, requests, selected } = await setUp(login);
    const impatient = auth.prolongAccessToken().subscribe();
    await vi.advanceTimersByTimeAsync(600);
    const second = vi.fn();
    auth.prolongAccessToken().subscribe(second);
    const [renewal, ...others] = await requests('/auth/tokens');
    expect(others).toEqual([]);
    expect(renewal.request.body).toEqual({ member_id: 71 });
    expect(bearerOf(renewal)).toBe(`Bearer ${login.refresh_token?.token}`);
    impatient.unsubscribe();
    renewal.flush({ access_token: createToken({ mid: 71, jti: 2 }) });
    await vi.advanceTimersByTimeAsync(0);
    expect(second).toHaveBeenCalledOnce();
    expect((await selected())?.access_token?.session?.id).toBe(2);

    auth.prolongAccessToken().subscribe({ error: vi.fn() });
    expect(await requests('/auth/tokens')).toHaveLength(1);
  });

  it('renews for nobody when no member is known', async () => {
    const { auth } = await setUp(createUserInClub({ member_id: null }));
    await expect(firstValueFrom(auth.prolongAccessToken())).rejects.toThrow('No latest used member_id');
  });

  it('forgets a token in memory too, so that the app asks for a member again', async () => {
    const { auth, selected } = await setUp(createUserInClub());
    await firstValueFrom(TestBed.inject(AuthTokensStorage).removeToken(AuthTokenKind.access));
    expect((await selected())?.access_token).toBeUndefined();
    expect(await firstValueFrom(auth.isUserLoggedIn())).toBe(true);
    expect(await firstValueFrom(auth.getBearerToken())).toBeNull();
  });

  it('logs out at the gateway and on the phone, then starts anew without a login', async () => {
    const login = createUserInClub();
    const { auth, preferences, request, restart, storedLogins } = await setUp(login);
    auth.logout().subscribe();
    const unsubscription = await request('/push/tokens/token/phone');
    expect(unsubscription.request.headers.has('X-Skip-ErrorInactiveSessionInterceptor')).toBe(true);
    unsubscription.flush(null, { status: 500, statusText: 'Broken' });
    const end = await request('/auth/sessions/700');
    expect(end.request.urlWithParams).toBe(`${GATEWAY}/auth/sessions/700`);
    expect([bearerOf(end), end.request.headers.get('Club')]).toEqual([
      `Bearer ${login.refresh_token?.token}`,
      `12/${CLUB.uuid}`,
    ]);
    expect(restart).not.toHaveBeenCalled();
    end.flush(null);
    await vi.advanceTimersByTimeAsync(0);
    expect(await storedLogins()).toEqual([]);
    expect(preferences.entries.get(SCHEDULED)).toBe('"EMPTY_USER_IN_CLUB"');
    expect(restart).toHaveBeenCalledWith('/');
  });

  it('waits three seconds for the gateway when logging out, not longer', async () => {
    const { auth, requests, restart, storedLogins } = await setUp(createUserInClub(), () => NEVER);
    auth.logout().subscribe();
    await vi.advanceTimersByTimeAsync(2900);
    expect(restart).not.toHaveBeenCalled();
    await vi.advanceTimersByTimeAsync(200);
    expect(restart).toHaveBeenCalledOnce();
    expect(await storedLogins()).toEqual([]);
    expect(await requests('/auth/sessions/700')).toEqual([]);
  });

  it('logs out without the gateway when there is no session to end', async () => {
    const { auth, requests, restart } = await setUp(createUserInClub({ refresh_token: { token: 'unreadable' } }));
    auth.logout().subscribe();
    expect(await requests('')).toEqual([]);
    expect(restart).toHaveBeenCalledOnce();
  });

  it('changes the member with the next start', async () => {
    const { auth, preferences, restart } = await setUp(createUserInClub());
    auth.selectMember(72).subscribe();
    await vi.advanceTimersByTimeAsync(0);
    const scheduled = { clubUUID: CLUB.uuid, userId: 7, memberId: 72 };
    expect(JSON.parse(preferences.entries.get(SCHEDULED) ?? '')).toEqual(scheduled);
    expect(restart).toHaveBeenCalledWith('/');
  });
});
