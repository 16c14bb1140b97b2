import type { Observable } from 'rxjs';
import type { IconName } from '@core/graphics/icon-name';
import type { NotificationCategoryChoice } from '../api/notification-category-modifier';

/** What the list of notifications shows: all, the unread ones, or one category. */
export interface NotificationListCategory extends NotificationCategoryChoice {
  /** Already translated. */
  label: string;
  icon?: IconName;
  unreadNotificationsCount$?: Observable<number>;
}
