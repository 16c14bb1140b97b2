import { inject } from '@angular/core';
import { EMPTY, type Observable, filter, pairwise, switchMap } from 'rxjs';
import { whenIdle$ } from '@core/lib/when-idle';
import { UsersWsApiService } from './users-ws-api.service';

/**
 * Much of what others do, on phones of their own or in the club's office, has no live event, but the member is told: an
 * unread notification more is a reason to look again. To be called where `inject` works.
 */
export function newNotifications(): Observable<unknown> {
  const unread$ = inject(UsersWsApiService, { optional: true })?.currentMemberNotificationsCount$ ?? EMPTY;
  return whenIdle$.pipe(
    switchMap(() => unread$),
    pairwise(),
    filter(([before, now]) => now > before),
  );
}
