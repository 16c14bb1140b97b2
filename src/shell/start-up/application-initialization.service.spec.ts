import { HttpErrorResponse } from '@angular/common/http';
import { ErrorHandler } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Platform } from '@ionic/angular/common';
import { BehaviorSubject, EMPTY, NEVER, type Observable, Subject, firstValueFrom, of, throwError } from 'rxjs';
import { AppInitializationError } from '@core/errors/app-initialization-error';
import { SKIP_TOKEN_INTERCEPTOR_HEADERS } from '@core/http/skip-token-interceptor-headers';
import { ExtraTranslationsVariablesService } from '@core/i18n/extra-translations-variables.service';
import { I18nService } from '@core/i18n/i18n.service';
import { MobileAppCurrentService } from '@core/mobile-app/mobile-app-current.service';
import { PushNotificationsService } from '@core/platform/push-notifications.service';
import { ViewportService } from '@core/platform/viewport.service';
import { ActionsTriggerService } from '@features/inbox/api/actions-trigger.service';
import { PushNotificationsHandlerService } from '@features/inbox/push/push-notifications-handler.service';
import { ScheduledActionsService } from '@features/inbox/scheduled-actions/scheduled-actions.service';
import { IonColorSchemeDataAccessService } from '@kit/color-scheme/ion-color-scheme-data-access.service';
import { IonColorSchemeService } from '@kit/color-scheme/ion-color-scheme.service';
import { AuthService } from '@session/auth.service';
import { UserInClubTokensApiService } from '@session/club-gateway/user-in-club-tokens-api.service';
import { EMPTY_USER_IN_CLUB } from '@session/records/user-in-club-id';
import { ClubManagerService } from '@session/selection/club-manager.service';
import { SelectingUserInClubFailedError } from '@session/selection/selecting-user-in-club-failed-error';
import { LatestUsedUserInClubService } from '@session/storage/latest-used-user-in-club.service';
import { ScheduledUserInClubMemberIdService } from '@session/storage/scheduled-user-in-club-member-id.service';
import { UsersInClubsMigrationService } from '@session/storage/users-in-clubs-migration.service';
import { UsersInClubsService } from '@session/storage/users-in-clubs.service';
import { DeeplinksHandlerService } from '../links/deeplinks-handler.service';
import { DeeplinksService } from '../links/deeplinks.service';
import { ScheduledActionsResolverService } from '../links/scheduled-actions-resolver.service';
import { AfterStartService } from './after-start.service';
import { ApplicationInitializationService } from './application-initialization.service';
import { TarnfoldMemberAppCacheManagerService } from './tarnfold-member-app-cache-manager.service';

const ANN = { clubUUID: 'riverside', userId: 7 };
const ANN_AS_71 = { ...ANN, memberId: 71 };
const ANN_AS_72 = { ...ANN, memberId: 72 };

const done = of(undefined);
const failure = () => throwError(() => new Error('refused'));

/** A phone on which everything works and Ann, acting for member 71, was here last. A test replaces what it is about. */
function phone() {
  const login = { access_token: { session: { member_id: 71 } } };
  const errors: Error[] = [];
  const selected: unknown[] = [];
  const parts = {
    migrate$: (): Observable<unknown> => done,
    loadClubs: (): Observable<unknown> => done,
    initLanguage: (): Observable<unknown> => done,
    colorPreference: (): Observable<unknown> => of('USE_PREFERRED'),
    checkCacheStatus: (): Observable<unknown> => done,
    mobileAppCurrent$: of({}) as Observable<unknown>,
    scheduledLogin: null as unknown,
    latestLogin: ANN_AS_71 as unknown,
    loadStoredUserInClub: (): Observable<unknown> => of(login),
    createAccessToken: vi.fn((..._: unknown[]): Observable<unknown> => of({ access_token: 'new' })),
    storeTokens: vi.fn(({ memberId }: { memberId: number }) => of({ userInClubMemberId: { ...ANN, memberId } })),
    links$: NEVER as Observable<unknown>,
    taps$: NEVER as Observable<unknown>,
    sessionIsLoaded$: done as Observable<unknown>,
    scheduledActions: null as unknown,
    processScheduledAction: vi.fn((..._: unknown[]): Observable<unknown> => done),
    accessToken: 'token' as string | null,
    setMissingUserInClub: vi.fn(),
    consumeScheduledActions: vi.fn(() => of(parts.scheduledActions)),
    triggerUpdate: vi.fn(),
  };
  const begin = () => {
    const provide = (key: unknown, useValue: unknown) => ({ provide: key, useValue });
    TestBed.configureTestingModule({
      providers: [
        provide(ErrorHandler, { handleError: (error: Error) => errors.push(error) }),
        provide(Platform, { ready: async () => 'dom' }),
        provide(UsersInClubsMigrationService, { migrate$: parts.migrate$ }),
        provide(I18nService, { init: parts.initLanguage }),
        provide(IonColorSchemeDataAccessService, { getUserPreferredColorSchemeType: parts.colorPreference }),
        provide(IonColorSchemeService, { setColorSchemeTypePreferenceCssClass: () => undefined }),
        provide(ViewportService, { lockScreenOrientation: () => undefined }),
        provide(AfterStartService, { run: () => undefined }),
        provide(TarnfoldMemberAppCacheManagerService, { checkCacheStatus: parts.checkCacheStatus }),
        provide(MobileAppCurrentService, { mobileAppCurrent$: parts.mobileAppCurrent$ }),
        provide(PushNotificationsService, { isInitialized$: done }),
        provide(DeeplinksService, { isInitialized$: done }),
        provide(PushNotificationsHandlerService, { userInClubNotifications$: parts.taps$ }),
        provide(DeeplinksHandlerService, { deeplinkActions$: parts.links$ }),
        provide(ScheduledUserInClubMemberIdService, {
          consumeUserInClubMemberId: () => of(parts.scheduledLogin),
        }),
        provide(LatestUsedUserInClubService, {
          getLatestUsedUserInClubId: () => of(parts.latestLogin),
          storeLatestUsedUserInClubId: (id: unknown) => of((parts.latestLogin = id)),
        }),
        provide(ClubManagerService, {
          loadStoredUserInClub: parts.loadStoredUserInClub,
          setMissingUserInClub: parts.setMissingUserInClub,
          pauseSelection: () => void selected.push('paused'),
          selectUserInClub: (id: unknown) => {
            selected.push(id);
            return done;
          },
        }),
        provide(UsersInClubsService, {
          loadStoredUsedClubs$: parts.loadClubs,
          updateStoredUserInClubTokens$: parts.storeTokens,
        }),
        provide(UserInClubTokensApiService, { createAccessToken: parts.createAccessToken }),
        provide(AuthService, {
          init: () => undefined,
          isInitialized$: parts.sessionIsLoaded$,
          currentSession$: new BehaviorSubject(null),
          getAccessToken: () => of(parts.accessToken),
        }),
        provide(ScheduledActionsService, { consumeScheduledActions: parts.consumeScheduledActions }),
        provide(ScheduledActionsResolverService, { processScheduledAction: parts.processScheduledAction }),
        provide(ExtraTranslationsVariablesService, { setExtraTranslationsVariables: () => undefined }),
        provide(ActionsTriggerService, { triggerGlobalNotificationsUpdateAction: parts.triggerUpdate }),
      ],
    });
    return firstValueFrom(TestBed.inject(ApplicationInitializationService).initialize());
  };
  /** Lets the time pass that the start-up takes. */
  const start = async () => {
    let hasEnded = false;
    void begin().then(() => (hasEnded = true));
    while (!hasEnded) await vi.advanceTimersByTimeAsync(500);
  };
  return { parts, errors, selected, begin, start };
}

describe('ApplicationInitializationService', () => {
  beforeEach(() => void vi.useFakeTimers());
  afterEach(() => void vi.useRealTimers());

  it('opens the login that was used last', async () => {
    const { parts, errors, selected, start } = phone();
    await start();

    expect(errors).toEqual([]);
    expect(selected).toEqual([ANN_AS_71]);
    expect(parts.createAccessToken).not.toHaveBeenCalled();
    expect(parts.triggerUpdate).toHaveBeenCalledTimes(1);
  });

  type Parts = ReturnType<typeof phone>['parts'];
  const silent = () => NEVER;
  it.each<[string, Partial<Parts>]>([
    ['the migration fails', { migrate$: failure }],
    ['the clubs can not be read', { loadClubs: failure }],
    ['the language fails', { initLanguage: failure }],
    ['the language never comes', { initLanguage: silent }],
    ['the cache check fails', { checkCacheStatus: failure }],
    ['the app record fails', { mobileAppCurrent$: failure() }],
    ['the app record ends without a value', { mobileAppCurrent$: EMPTY }],
    ['the session never comes', { sessionIsLoaded$: NEVER }],
    ['the session ends without a word', { sessionIsLoaded$: EMPTY }],
  ])('ends on the start-up error page when %s', async (_, changes) => {
    const { parts, errors, start } = phone();
    Object.assign(parts, changes);
    await start();

    expect(errors).toEqual([expect.any(AppInitializationError)]);
  });

  it.each<[string, Partial<Parts>]>([
    ['is refused a token', { createAccessToken: vi.fn(failure) }],
    ['gets an answer that was dealt with already', { createAccessToken: vi.fn(() => EMPTY) }],
    ['can not be read', { loadStoredUserInClub: failure }],
  ])('goes on without a login when the one asked for %s', async (_, changes) => {
    const { parts, errors, selected, start } = phone();
    Object.assign(parts, { scheduledLogin: ANN_AS_72 }, changes);
    await start();

    expect(selected).toEqual([null]);
    expect(errors.map(({ message }) => message)).toEqual([
      'Initializing ClubManager with given data failed, clearing selected userInClub and continuing application bootstrap',
    ]);
  });

  it.each<[string, () => Observable<unknown>]>([
    ['silence', silent],
    ['no connection', () => throwError(() => new HttpErrorResponse({ status: 0 }))],
    ['a gateway in trouble', () => throwError(() => new HttpErrorResponse({ status: 502 }))],
  ])('leaves the login asked for to the next start after %s', async (_, createAccessToken) => {
    const { parts, selected, start } = phone();
    Object.assign(parts, { scheduledLogin: ANN_AS_72, createAccessToken });
    await start();

    expect(selected).toEqual(['paused']);
    expect(parts.latestLogin).toEqual(ANN_AS_72);
    expect(parts.consumeScheduledActions).not.toHaveBeenCalled();
  });

  it('leaves the login asked for to the next start when the app may not start', async () => {
    const { parts, start } = phone();
    Object.assign(parts, { scheduledLogin: ANN_AS_72, mobileAppCurrent$: failure() });
    await start();

    expect(parts.latestLogin).toEqual(ANN_AS_72);
    expect(parts.consumeScheduledActions).not.toHaveBeenCalled();
  });

  it('gets a token for another member first, and lets nobody else handle its refusal', async () => {
    const { parts, selected, start } = phone();
    parts.scheduledLogin = ANN_AS_72;
    await start();

    expect(selected).toEqual([ANN_AS_72]);
    expect(parts.createAccessToken).toHaveBeenCalledWith(expect.anything(), 72, {
      ignoreInterceptors: SKIP_TOKEN_INTERCEPTOR_HEADERS,
    });
  });

  it('keeps tokens that come after the start has gone on', async () => {
    const { parts, selected, start } = phone();
    const tokens$ = new Subject<unknown>();
    Object.assign(parts, { scheduledLogin: ANN_AS_72, createAccessToken: () => tokens$ });
    await start();
    expect(selected).toEqual(['paused']);

    tokens$.next({ access_token: 'late' });
    await vi.advanceTimersByTimeAsync(0);
    expect(parts.storeTokens).toHaveBeenCalledWith(expect.objectContaining({ tokens: { access_token: 'late' } }));
  });

  it('opens no login when none is wanted', async () => {
    const { parts, selected, start } = phone();
    parts.scheduledLogin = EMPTY_USER_IN_CLUB;
    await start();
    expect(selected).toEqual([null]);
  });

  it('offers to sign in when the login asked for is not on the phone', async () => {
    const { parts, start } = phone();
    const userInClubId = { ...ANN_AS_72, clubId: 12 };
    parts.scheduledLogin = userInClubId;
    parts.loadStoredUserInClub = () =>
      throwError(() => new SelectingUserInClubFailedError({ userInClubId, reason: 'not stored' }));
    await start();
    expect(parts.setMissingUserInClub).toHaveBeenCalledWith(userInClubId);
  });

  it('waits for a link that opened the app, and leaves what it has scheduled to the next start', async () => {
    const { parts, selected, begin } = phone();
    const isProcessed$ = new Subject<void>();
    parts.links$ = of({ isProcessed$ });
    const started = begin();
    await vi.advanceTimersByTimeAsync(1000);
    expect(selected).toEqual([]);

    isProcessed$.next();
    await started;
    expect(selected).toEqual([null]);
    expect(parts.consumeScheduledActions).not.toHaveBeenCalled();
  });

  it('does what was left for this login and member, and waits only for so long', async () => {
    const { parts, errors, start } = phone();
    const own = { kind: 1, userInClubMemberId: ANN_AS_71 };
    parts.scheduledActions = [own, { kind: 0, userInClubMemberId: ANN_AS_72 }];
    parts.processScheduledAction.mockReturnValue(NEVER);
    await start();

    expect(parts.processScheduledAction.mock.calls).toEqual([[own]]);
    expect(errors.map(({ message }) => message)).toEqual([
      'Skipping some scheduled actions execution, the userInClubMemberIds differ.',
    ]);
  });

  it('asks for no notifications in the name of nobody', async () => {
    const { parts, start } = phone();
    parts.accessToken = null;
    await start();
    expect(parts.triggerUpdate).not.toHaveBeenCalled();
  });

  it('survives a colour preference that can not be read', async () => {
    const { parts, errors, selected, start } = phone();
    parts.colorPreference = failure;
    await start();
    expect(errors).toHaveLength(1);
    expect(selected).toEqual([ANN_AS_71]);
  });
});
