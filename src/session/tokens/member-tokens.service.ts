import { Injectable, inject } from '@angular/core';
import { type Observable, ReplaySubject, defer, finalize, firstValueFrom, switchMap } from 'rxjs';
import type { AuthRequestOptions } from '@core/platform/base-auth.service';
import { UserInClubTokensApiService } from '@session/club-gateway/user-in-club-tokens-api.service';
import type { UserInClub } from '@session/records/user-in-club';
import { UsersInClubsService } from '@session/storage/users-in-clubs.service';

/** Gets the tokens with which a login acts for a member, and keeps them. */
@Injectable({ providedIn: 'root' })
export class MemberTokensService {
  private readonly tokensApi = inject(UserInClubTokensApiService);
  private readonly usersInClubs = inject(UsersInClubsService);
  private latest?: { userInClub: UserInClub; ended$: Observable<void> };

  renew(userInClub: UserInClub, memberId: number, options?: AuthRequestOptions): Observable<UserInClub> {
    return defer(() => {
      const ended$ = new ReplaySubject<void>(1);
      this.latest = { userInClub, ended$ };
      return this.tokensApi.createAccessToken(userInClub, memberId, options).pipe(
        switchMap((tokens) => this.usersInClubs.updateStoredUserInClubTokens$({ userInClub, tokens, memberId })),
        finalize(() => ended$.next()),
      );
    });
  }

  /**
   * To be waited for before the page goes: tokens on their way may replace the refresh token, and the old one is worth
   * nothing then. Those of a login that has left the phone are nobody's.
   */
  async whenKept(): Promise<void> {
    if (!this.latest) return;
    const { userInClub, ended$ } = this.latest;
    if (await firstValueFrom(this.usersInClubs.getStoredUserInClub$(userInClub.id))) await firstValueFrom(ended$);
  }
}
