import { Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import { ReadApiService } from '@core/api/read-api.service';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withoutPagination } from '@core/query/data-grid-modifiers';
import { NotificationCategory } from '../records/notification-category';

@Injectable()
export class NotificationCategoriesApiService extends ReadApiService<NotificationCategory> {
  readonly endpoint = 'notification-categories';
  readonly model = NotificationCategory;
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;

  getNotificationCategories(clearCacheBeforeRequest = false): Observable<NotificationCategory[]> {
    return this.getAll({ options: createDataGridOptions(withoutPagination), clearCacheBeforeRequest });
  }
}
