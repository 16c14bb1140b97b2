import { Injectable, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiCacheService } from '@core/api/api-cache.service';
import { UserViewRecordReferenceType } from '@core/api/user-view-record-reference-type';
import type { UserViewRecordSource } from '@core/api/user-view-record-source';
import { UserViewRecordsApiService } from '@core/api/user-view-records-api.service';
import { DataGridFilter } from '@core/query/data-grid-filter';
import { FilterOperator } from '@core/query/filter-operator';

/** Marks notifications as read. Happens in the background: the user never hears of a failure. */
@Injectable()
export class NotificationsUserViewRecordsService {
  private readonly userViewRecords = inject(UserViewRecordsApiService);
  private readonly apiCache = inject(ApiCacheService);

  userViewedNotification(notificationId: number, source: UserViewRecordSource): Observable<unknown> {
    this.apiCache.clearEndpoint('notification-categories');
    const filter = DataGridFilter.create([['id'], FilterOperator.EQUAL, notificationId]);
    return this.userViewRecords.create(UserViewRecordReferenceType.notification, filter, source);
  }
}
