import { inject } from '@angular/core';
import { EMPTY, type Observable, filter, merge, pairwise, switchMap } from 'rxjs';
import { whenIdle$ } from '@core/lib/when-idle';
import { MembersWsApiService } from '@core/live/members-ws-api.service';
import { withoutRepeats } from '@core/live/without-repeats';
import { UsersWsApiService } from '@features/inbox/unread/users-ws-api.service';

/**
 * Others plan, move and cancel events on phones of their own. There is no live event for that, but the member is told: an
 * unread notification more is a reason to look again.
 */
export function newsOfEvents(): Observable<unknown> {
  const unread$ = inject(UsersWsApiService, { optional: true })?.currentMemberNotificationsCount$ ?? EMPTY;
  return merge(
    withoutRepeats(inject(MembersWsApiService).activeMemberNewEvent$),
    whenIdle$.pipe(
      switchMap(() => unread$),
      pairwise(),
      filter(([before, now]) => now > before),
    ),
  );
}
