import { inject } from '@angular/core';
import { type Observable, merge } from 'rxjs';
import { inOwnTime } from '@core/live/in-own-time';
import { MembersWsApiService } from '@core/live/members-ws-api.service';
import { withoutRepeats } from '@core/live/without-repeats';
import { activeMemberId } from '@features/members/active-member-id';
import { MembersActionsService } from '@features/members/members-actions.service';

/** Others plan, move and cancel events on phones of their own. */
export const newsOfEvents = (): Observable<unknown> =>
  merge(
    withoutRepeats(inject(MembersWsApiService).activeMemberNewEvent$).pipe(inOwnTime()),
    inject(MembersActionsService).newsOf(activeMemberId()),
  );
