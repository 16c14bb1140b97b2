import { Injectable, type OnDestroy } from '@angular/core';
import { Subject } from 'rxjs';
import type { Notification } from '../records/notification';

/** Tells open lists what has been read elsewhere in the app. */
@Injectable({ providedIn: 'root' })
export class NotificationActionsService implements OnDestroy {
  /** Names the category, unless all of them were meant. */
  readonly allNotificationsMarkedAsRead = new Subject<number | undefined>();
  /** Usually carries no more than the id and the mark. */
  readonly notificationUpdated = new Subject<Notification>();

  ngOnDestroy(): void {
    this.allNotificationsMarkedAsRead.complete();
    this.notificationUpdated.complete();
  }
}
