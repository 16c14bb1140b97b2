import { Injectable, inject } from '@angular/core';
import { type Observable, forkJoin, from, map, of, switchMap, take, throwError, throwIfEmpty } from 'rxjs';
import { FileSystemCacheService } from '@core/platform/file-system-cache.service';
import { KeyValueStorageService } from '@core/platform/key-value-storage.service';
import { removePreferences } from '@core/platform/remove-preferences';
import { RestartService } from '@core/platform/restart.service';
import { ClubApiValidityService, type ClubEssentialData } from '@session/club-gateway/club-api-validity.service';
import { ClubsApiService } from '@session/club-gateway/clubs-api.service';
import { UserSessionsApiService } from '@session/club-gateway/user-sessions-api.service';
import { clubIdentifiersOf } from '@session/records/club-reference';
import { OtpRequiredLoginResponse } from '@session/records/otp-required-login-response';
import type { StoredTokens } from '@session/records/stored-tokens';
import type { UsedClub } from '@session/records/used-club';
import { UserInClub } from '@session/records/user-in-club';
import { inClubCacheDirectory } from '@session/selection/in-club-cache.service';
import { isPreferenceOfClub } from '@session/selection/in-club-preference-key';
import { UserInClubSelectorService } from '@session/selection/user-in-club-selector.service';
import { UsersInClubsService } from '@session/storage/users-in-clubs.service';
import { whilePatient } from './no-answer';
import { ClubEssentialDataMissingError } from './pairing/club-essential-data-missing-error';
import { OneTimeCodeMissingError } from './signing-in/one-time-code-missing-error';
import { OtpConsumerMissingError } from './signing-in/otp-consumer-missing-error';

export interface LoginData {
  email: string;
  password: string;
}

export interface LoginRequest {
  usedClub: UsedClub;
  loginData: LoginData;
  /** Gets the tokens for the one-time code that an account may ask for; ends without a value when the user gives up. */
  OTPConsumer$?: (answer: OtpRequiredLoginResponse) => Observable<StoredTokens>;
  memberId?: number;
}

/** What can be done with the clubs of this phone; the screens around it ask and tell. */
@Injectable({ providedIn: 'root' })
export class ClubManagerActionsService {
  private readonly usersInClubs = inject(UsersInClubsService);
  private readonly userSessionsApi = inject(UserSessionsApiService);
  private readonly clubsApi = inject(ClubsApiService);
  private readonly clubValidity = inject(ClubApiValidityService);
  private readonly selector = inject(UserInClubSelectorService);
  private readonly cache = inject(FileSystemCacheService);
  private readonly preferences = inject(KeyValueStorageService);
  private readonly restartService = inject(RestartService);

  /** Fails with a `ClubLookupError` when the code leads to no club. */
  loadClubByAppCode({ appCode }: { appCode: string }): Observable<ClubEssentialData> {
    return this.clubsApi.getClubByAppCode(appCode).pipe(
      switchMap(({ id, uuid }) => this.clubValidity.getClubEssentialData({ clubId: id, clubUUID: uuid })),
      map((result) => {
        if (typeof result === 'string') throw new ClubEssentialDataMissingError();
        return result;
      }),
      whilePatient(),
    );
  }

  /** Stores the new login and starts the app with it, so that no answer comes. A refusal stores nothing. */
  loginUserInClub({ usedClub, loginData, OTPConsumer$, memberId }: LoginRequest): Observable<never> {
    const { email, password } = loginData;
    return this.userSessionsApi
      .createUserInClubSession(clubIdentifiersOf(usedClub), email, password, memberId ?? null)
      .pipe(
        whilePatient(),
        switchMap((answer) =>
          answer instanceof OtpRequiredLoginResponse ? askForCode(answer, OTPConsumer$) : of(answer),
        ),
        map((tokens) => createLogin(usedClub, email, tokens)),
        switchMap((login) => this.usersInClubs.storeUserInClub$(login).pipe(map(() => login.id))),
        switchMap((id) => this.selector.selectUserInClub(id)),
      );
  }

  /** Refuses a club with logins. The last club's leave takes the app back to its first page. */
  removeStoredClub({ clubUUID }: { clubUUID: string }): Observable<void> {
    return this.usersInClubs.removeUsedClub$({ clubUUID }).pipe(
      switchMap(() => this.usersInClubs.loadStoredUsedClubs$()),
      switchMap((clubs) => {
        const isStoredAgain = clubs.some(({ club }) => club.uuid === clubUUID);
        return (isStoredAgain ? of(undefined) : this.forgetClub(clubUUID)).pipe(map(() => clubs.length));
      }),
      map((clubCount) => {
        if (!clubCount) this.restartService.restart();
      }),
    );
  }

  private forgetClub(clubUUID: string): Observable<unknown> {
    const files$ = from(inClubCacheDirectory(clubUUID)).pipe(
      switchMap((directory) => this.cache.deleteDirectory(directory)),
    );
    return forkJoin([files$, removePreferences(this.preferences, (key) => isPreferenceOfClub(key, clubUUID))]);
  }
}

function askForCode(
  answer: OtpRequiredLoginResponse,
  consumer$: LoginRequest['OTPConsumer$'],
): Observable<StoredTokens> {
  if (!consumer$) return throwError(() => new OtpConsumerMissingError());
  return consumer$(answer).pipe(
    take(1),
    throwIfEmpty(() => new OneTimeCodeMissingError()),
  );
}

function createLogin({ club, apiEnvironment }: UsedClub, email: string, tokens: StoredTokens): UserInClub {
  const user = { id: tokens.refresh_token.session?.user_id, email };
  return new UserInClub({ club, apiEnvironment, user, ...tokens, member_id: tokens.access_token?.session?.member_id });
}
