import { Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import { ReadApiService } from '@core/api/read-api.service';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withoutPagination } from '@core/query/data-grid-modifiers';
import { NotificationCategory } from '../records/notification-category';

@Injectable()
export class NotificationCategoriesApiService extends ReadApiService<NotificationCategory> {
  readonly endpoint = 'notification-categories';
  readonly model = NotificationCategory;
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;

  /** Whoever shows them also shows a failure: they are asked for again whenever something has come. */
  getNotificationCategories(clearCacheBeforeRequest = false): Observable<NotificationCategory[]> {
    const options = createDataGridOptions(withoutPagination);
    return this.getAll({ ...QUIET_REQUEST, options, clearCacheBeforeRequest });
  }
}
