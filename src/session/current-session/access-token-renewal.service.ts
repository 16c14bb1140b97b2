import { Injectable, inject } from '@angular/core';
import {
  EMPTY,
  EmptyError,
  type Observable,
  ReplaySubject,
  catchError,
  defer,
  finalize,
  share,
  switchMap,
  take,
} from 'rxjs';
import type { AuthRequestOptions } from '@core/platform/base-auth.service';
import type { UserInClub } from '@session/records/user-in-club';
import { ClubManagerService } from '@session/selection/club-manager.service';
import { MemberTokensService } from '@session/tokens/member-tokens.service';
import { StoringUserTokensFailed } from '@session/tokens/storing-user-tokens-failed';

/** Nobody has asked for it: whoever waits tells that there is no answer, if it is worth telling. */
const WITHOUT_ANSWER_QUIETLY: AuthRequestOptions = {
  ignoreInterceptors: [
    'X-Skip-ErrorNoAnswerInterceptor',
    'X-Skip-ErrorMaintenanceInterceptor',
    'X-Skip-ErrorServerInternalErrorInterceptor',
  ],
};

/** Renews the access token of the selected login. */
@Injectable({ providedIn: 'root' })
export class AccessTokenRenewalService {
  private readonly clubManager = inject(ClubManagerService);
  private readonly tokens = inject(MemberTokensService);
  private running$?: Observable<void>;

  /**
   * One renewal for all who ask while it runs: its answer may replace the refresh token that a second one would still
   * send. For the same reason it runs to its end although nobody waits any more.
   */
  renew(): Observable<void> {
    return defer(
      () =>
        (this.running$ ??= this.startRenewal().pipe(
          finalize(() => (this.running$ = undefined)),
          share({ connector: () => new ReplaySubject(1), resetOnRefCountZero: false }),
        )),
    );
  }

  private startRenewal(): Observable<void> {
    return this.clubManager.selectedUserInClub$.pipe(
      take(1),
      switchMap((login) => {
        if (!login?.member_id) throw new Error('No latest used member_id');
        return this.renewFor(login, login.member_id);
      }),
      // The refusal has been dealt with; the waiting requests end like it.
      catchError((error: unknown) => {
        if (error instanceof EmptyError) return EMPTY;
        throw error;
      }),
    );
  }

  private renewFor(userInClub: UserInClub, memberId: number): Observable<void> {
    return this.tokens.renew(userInClub, memberId, WITHOUT_ANSWER_QUIETLY).pipe(
      switchMap(({ id }) =>
        this.clubManager.refreshSelectedUserInClub(id).pipe(
          catchError((originalError: unknown) => {
            throw new StoringUserTokensFailed('While storing new UserInClub tokens.', { originalError });
          }),
        ),
      ),
    );
  }
}
