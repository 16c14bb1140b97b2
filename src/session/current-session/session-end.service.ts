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
import { SKIP_FEEDBACK_INTERCEPTOR_HEADERS } from '@core/http/skip-feedback-interceptor-headers';
import type { AuthRequestOptions } from '@core/platform/base-auth.service';
import { PushNotificationsService } from '@core/platform/push-notifications.service';
import { UserSessionsApiService } from '@session/club-gateway/user-sessions-api.service';
import { clubIdentifiersOf } from '@session/records/club-reference';
import type { UserInClub } from '@session/records/user-in-club';
import { PushNotificationTokensApiService } from './push-notification-tokens-api.service';

/** Milliseconds that a logout waits for the gateway. */
const LIMIT = 3000;

/** Tells the gateway that a login ends. */
@Injectable({ providedIn: 'root' })
export class SessionEndService {
  private readonly push = inject(PushNotificationsService);
  private readonly pushTokensApi = inject(PushNotificationTokensApiService);
  private readonly sessionsApi = inject(UserSessionsApiService);

  /** Speaks once, whatever fails, and soon, whoever is silent. */
  end(login: UserInClub | null, options: AuthRequestOptions = {}): Observable<void> {
    const sessionId = login?.refresh_token?.session?.id;
    const requests = sessionId
      ? [this.unsubscribePush(options), this.sessionsApi.deleteSession$(sessionId, clubIdentifiersOf(login))]
      : [];
    return concat(...requests.map((request$) => request$.pipe(catchError(() => EMPTY)))).pipe(
      takeUntil(timer(LIMIT)),
      ignoreElements(),
      endWith(undefined),
    );
  }

  private unsubscribePush({ ignoreInterceptors = [] }: AuthRequestOptions): Observable<unknown> {
    const request = { ignoreInterceptors: [...SKIP_FEEDBACK_INTERCEPTOR_HEADERS, ...ignoreInterceptors] };
    return defer(() => this.push.isAllowed()).pipe(
      take(1),
      filter(Boolean),
      switchMap(() => this.push.requestToken()),
      take(1),
      switchMap(({ value }) => this.pushTokensApi.deleteToken(value, request)),
      take(1),
    );
  }
}
