import { inject } from '@angular/core';
import { type Observable, merge } from 'rxjs';
import { MembersWsApiService } from '@core/live/members-ws-api.service';
import { withoutRepeats } from '@core/live/without-repeats';
import { newNotifications } from '@features/inbox/unread/new-notifications';

/** Others plan, move and cancel events on phones of their own. */
export const newsOfEvents = (): Observable<unknown> =>
  merge(withoutRepeats(inject(MembersWsApiService).activeMemberNewEvent$), newNotifications());
