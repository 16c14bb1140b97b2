import { inject } from '@angular/core';
import { type Observable, filter, merge } from 'rxjs';
import { inOwnTime } from '@core/live/in-own-time';
import { MembersWsApiService } from '@core/live/members-ws-api.service';
import { withoutRepeats } from '@core/live/without-repeats';
import { activeMemberId } from '@features/members/active-member-id';
import { MembersActionsService } from '@features/members/members-actions.service';
import { EventsActionsService } from './events-actions.service';

/** Others plan, move and cancel events on phones of their own. */
export const newsOfEvents = (): Observable<unknown> =>
  merge(
    withoutRepeats(inject(MembersWsApiService).activeMemberNewEvent$).pipe(inOwnTime()),
    inject(MembersActionsService).newsOf(activeMemberId()),
  );

/** Rows keep themselves up to date. Their list changes with events that come and go, and lacks an answer that overtakes it. */
export function newsOfEventList(isLoading: () => boolean): Observable<unknown> {
  const { listsChanged$, singleEventAttendanceUpdated } = inject(EventsActionsService);
  return merge(listsChanged$, singleEventAttendanceUpdated.pipe(filter(isLoading)), newsOfEvents());
}
