import { ErrorHandler, Injectable, inject } from '@angular/core';
import { type Observable, firstValueFrom, map, race, switchMap, timer } from 'rxjs';
import { DebugError } from '@core/errors/debug-error';
import { isWithoutAnswer } from '@core/errors/is-without-answer';
import { ANSWER_LIMIT } from '@core/http/answer-limit';
import { SKIP_TOKEN_INTERCEPTOR_HEADERS } from '@core/http/skip-token-interceptor-headers';
import { within } from '@core/lib/within';
import { PushNotificationsHandlerService } from '@features/inbox/push/push-notifications-handler.service';
import type { UserInClub } from '@session/records/user-in-club';
import { EMPTY_USER_IN_CLUB, type UserInClubReference, hasMemberOrClubId } from '@session/records/user-in-club-id';
import { ClubManagerService } from '@session/selection/club-manager.service';
import { SelectingUserInClubFailedError } from '@session/selection/selecting-user-in-club-failed-error';
import { LatestUsedUserInClubService } from '@session/storage/latest-used-user-in-club.service';
import { ScheduledUserInClubMemberIdService } from '@session/storage/scheduled-user-in-club-member-id.service';
import { MemberTokensService } from '@session/tokens/member-tokens.service';
import { DeeplinksHandlerService } from '../links/deeplinks-handler.service';

export interface LoginChoice {
  /** The login and member that are open now, if any. */
  id: UserInClubReference | null;
  /** What has been scheduled waits: for the start that a link or a push message asks for, or for a better connection. */
  isLeftToNextStart?: boolean;
}

/** Decides at the start which login and member to open. */
@Injectable({ providedIn: 'root' })
export class LoginChoiceService {
  // Both are created with this service, before the first step of the start-up, and so miss nothing.
  private readonly pushNotificationsHandler = inject(PushNotificationsHandlerService);
  private readonly deeplinksHandler = inject(DeeplinksHandlerService);
  private readonly scheduledLogin = inject(ScheduledUserInClubMemberIdService);
  private readonly latestUsedLogin = inject(LatestUsedUserInClubService);
  private readonly clubManager = inject(ClubManagerService);
  private readonly tokens = inject(MemberTokensService);
  private readonly errorHandler = inject(ErrorHandler);

  /**
   * Selects the login that was asked for. Whatever goes wrong, the app goes on with no login: "My clubs" offers them all. Only
   * a login that the phone can't read ends the start here, and stays the one to open.
   */
  async selectLogin(): Promise<LoginChoice> {
    try {
      const { isProcessed$, id } = await firstValueFrom(this.findLogin());
      if (isProcessed$) {
        // Usually the app has started anew before this speaks.
        await firstValueFrom(isProcessed$);
        await this.select(null);
        return { id: null, isLeftToNextStart: true };
      }
      return { id: await this.open(id ?? null) };
    } catch (error) {
      if (error instanceof SelectingUserInClubFailedError && error.isUnreadable) throw error;
      this.reportFailure(error);
      if (!isWithoutAnswer(error)) return { id: await this.select(null) };
      // Nothing has been said against the login, so the next start opens it.
      this.clubManager.pauseSelection();
      return { id: null, isLeftToNextStart: true };
    }
  }

  /** The first of: a tapped push message, an opened link, the login scheduled for this start or else used last. */
  private findLogin(): Observable<{ id?: UserInClubReference | null; isProcessed$?: Observable<void> }> {
    const stored$ = timer(0).pipe(
      switchMap(() => this.loadUserInClubMemberId()),
      map((id) => ({ id })),
    );
    return race(
      this.pushNotificationsHandler.userInClubNotifications$,
      this.deeplinksHandler.deeplinkActions$,
      stored$,
    );
  }

  private async loadUserInClubMemberId(): Promise<UserInClubReference | null> {
    const scheduled = await firstValueFrom(this.scheduledLogin.consumeUserInClubMemberId());
    if (scheduled === EMPTY_USER_IN_CLUB) return null;
    if (!scheduled) return firstValueFrom(this.latestUsedLogin.getLatestUsedUserInClubId());
    // From now on it is the one to open, however this start ends.
    await firstValueFrom(this.latestUsedLogin.storeLatestUsedUserInClubId(scheduled));
    return scheduled;
  }

  /** Selects a login once it holds an access token of the member it is to act for. */
  private async open(id: UserInClubReference | null): Promise<UserInClubReference | null> {
    if (!id?.memberId) return this.select(id);
    const login = await firstValueFrom(this.clubManager.loadStoredUserInClub(id));
    if (login.access_token?.session?.member_id === id.memberId) return this.select(id, login);

    // Goes on when the start no longer waits: its answer may replace the refresh token, and the old one is worth nothing.
    const options = { ignoreInterceptors: SKIP_TOKEN_INTERCEPTOR_HEADERS };
    const renewed = await within(ANSWER_LIMIT, firstValueFrom(this.tokens.renew(login, id.memberId, options)));
    return this.select(renewed.userInClubMemberId, renewed);
  }

  private async select(id: UserInClubReference | null, login?: UserInClub): Promise<UserInClubReference | null> {
    await firstValueFrom(this.clubManager.selectUserInClub(id, login));
    return id;
  }

  private reportFailure(originalError: unknown): void {
    this.errorHandler.handleError(
      new DebugError(
        'Initializing ClubManager with given data failed, clearing selected userInClub and continuing application bootstrap',
        { originalError },
      ),
    );
    if (
      originalError instanceof SelectingUserInClubFailedError &&
      hasMemberOrClubId(originalError.extra.userInClubId)
    ) {
      this.clubManager.setMissingUserInClub(originalError.extra.userInClubId);
    }
  }
}
