import { Injectable, inject } from '@angular/core';
import { NEVER, type Observable, switchMap } from 'rxjs';
import { RestartService } from '@core/platform/restart.service';
import type { ScheduledUserInClub } from '@session/records/user-in-club-id';
import { ScheduledUserInClubMemberIdService } from '@session/storage/scheduled-user-in-club-member-id.service';

/** Changes to another login or member. Never in place: the choice is stored, and the app starts anew with it. */
@Injectable({ providedIn: 'root' })
export class UserInClubSelectorService {
  private readonly scheduled = inject(ScheduledUserInClubMemberIdService);
  private readonly restartService = inject(RestartService);

  /** No answer ever comes, since the page is being replaced; only a choice that can't be stored fails. */
  selectUserInClub(value: ScheduledUserInClub, { navigateTo = '/' }: { navigateTo?: string } = {}): Observable<never> {
    return this.scheduled.scheduleUserInClubMemberId(value).pipe(
      switchMap(() => {
        this.restartService.restart(navigateTo);
        return NEVER;
      }),
    );
  }
}
