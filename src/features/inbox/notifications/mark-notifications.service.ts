import { Injectable, inject } from '@angular/core';
import { switchMap, take } from 'rxjs';
import { UserViewRecordSource } from '@core/api/user-view-record-source';
import { ConfirmService } from '@core/platform/confirm.service';
import { ActionsTriggerService } from '../api/actions-trigger.service';
import { NotificationsUserViewRecordsService } from '../api/notifications-user-view-records.service';
import { NotificationActionsService } from './notification-actions.service';

@Injectable()
export class MarkNotificationsService {
  private readonly confirmation = inject(ConfirmService);
  private readonly viewRecords = inject(NotificationsUserViewRecordsService);
  private readonly actions = inject(NotificationActionsService);
  private readonly trigger = inject(ActionsTriggerService);

  /** Asks first; without a category it is about all of them. */
  markAllNotificationsAsRead(category?: number): void {
    this.confirmation
      .confirm({ message: 'modules.notifications/actions.mark_all_as_read.title' })
      .pipe(
        take(1),
        switchMap(() => this.viewRecords.userViewedAllUnreadNotifications(UserViewRecordSource.manual, category)),
        take(1),
      )
      .subscribe(() => {
        this.actions.allNotificationsMarkedAsRead.next(category);
        this.trigger.triggerGlobalNotificationsUpdateAction();
      });
  }
}
