import { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import {
  EMPTY,
  type Observable,
  catchError,
  concat,
  defer,
  endWith,
  filter,
  ignoreElements,
  switchMap,
  take,
  takeUntil,
  timer,
} from 'rxjs';
import { gatewayErrorOf } from '@core/errors/gateway-error';
import { SKIP_FEEDBACK_INTERCEPTOR_HEADERS } from '@core/http/skip-feedback-interceptor-headers';
import { SKIP_TOKEN_INTERCEPTOR_HEADERS } from '@core/http/skip-token-interceptor-headers';
import type { AuthRequestOptions } from '@core/platform/base-auth.service';
import { PushNotificationsService } from '@core/platform/push-notifications.service';
import { UserSessionsApiService } from '@session/club-gateway/user-sessions-api.service';
import { clubIdentifiersOf } from '@session/records/club-reference';
import type { UserInClub } from '@session/records/user-in-club';
import { ClubManagerService } from '@session/selection/club-manager.service';
import { MemberTokensService } from '@session/tokens/member-tokens.service';
import { PushNotificationsUnsubscribeFailedError } from './push-notification-token-errors';
import { PushNotificationTokensApiService } from './push-notification-tokens-api.service';

/** Milliseconds that a logout waits for the gateway. */
const LIMIT = 3000;

/** A refusal is no reason to end the login once more. */
const QUIETLY: AuthRequestOptions = {
  ignoreInterceptors: [...SKIP_FEEDBACK_INTERCEPTOR_HEADERS, ...SKIP_TOKEN_INTERCEPTOR_HEADERS],
};

/** Tells the gateway that a login ends. */
@Injectable({ providedIn: 'root' })
export class SessionEndService {
  private readonly push = inject(PushNotificationsService);
  private readonly pushTokensApi = inject(PushNotificationTokensApiService);
  private readonly sessionsApi = inject(UserSessionsApiService);
  private readonly tokens = inject(MemberTokensService);
  private readonly clubManager = inject(ClubManagerService);

  /** Speaks once, whatever fails, and soon, whoever is silent. */
  end(login: UserInClub | null): Observable<void> {
    const sessionId = login?.refresh_token?.session?.id;
    const requests = sessionId
      ? [this.unsubscribePush(login), this.sessionsApi.deleteSession$(sessionId, clubIdentifiersOf(login))]
      : [];
    return concat(...requests.map((request$) => request$.pipe(catchError(() => EMPTY)))).pipe(
      takeUntil(timer(LIMIT)),
      ignoreElements(),
      endWith(undefined),
    );
  }

  private unsubscribePush(login: UserInClub): Observable<unknown> {
    return defer(() => this.push.isAllowed()).pipe(
      take(1),
      filter(Boolean),
      switchMap(() => this.push.requestToken()),
      take(1),
      switchMap(({ value }) => {
        const deleted$ = defer(() => this.pushTokensApi.deleteToken(value, QUIETLY));
        return deleted$.pipe(
          catchError((failure: unknown) =>
            isTokenOver(failure) ? this.renew(login).pipe(switchMap(() => deleted$)) : EMPTY,
          ),
        );
      }),
      take(1),
    );
  }

  /** An hour after its last use the access token of a login is over, and the phone would go on getting its messages. */
  private renew(login: UserInClub): Observable<unknown> {
    if (!login.member_id) return EMPTY;
    return this.tokens
      .renew(login, login.member_id, QUIETLY)
      .pipe(switchMap(({ id }) => this.clubManager.refreshSelectedUserInClub(id)));
  }
}

function isTokenOver(failure: unknown): boolean {
  const answer = failure instanceof PushNotificationsUnsubscribeFailedError ? failure.original_error : failure;
  return answer instanceof HttpErrorResponse && gatewayErrorOf(answer).type === 'ExpiredAccessToken';
}
