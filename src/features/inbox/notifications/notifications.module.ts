import { NgModule } from '@angular/core';
import { ActionsTriggerModule } from '../api/actions-trigger.module';
import { NotificationCategoriesApiService } from '../api/notification-categories-api.service';
import { NotificationsApiModule } from '../api/notifications-api.module';
import { NotificationsApiService } from '../api/notifications-api.service';
import { MarkNotificationsService } from './mark-notifications.service';

/** What the pages of notifications ask and do. The start needs no more of it than `NotificationsApiModule`. */
@NgModule({
  imports: [ActionsTriggerModule, NotificationsApiModule],
  providers: [NotificationsApiService, NotificationCategoriesApiService, MarkNotificationsService],
})
export class NotificationsModule {}
