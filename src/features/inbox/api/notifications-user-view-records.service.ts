import { Injectable, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiCacheService } from '@core/api/api-cache.service';
import { UserViewRecordReferenceType } from '@core/api/user-view-record-reference-type';
import type { UserViewRecordSource } from '@core/api/user-view-record-source';
import { UserViewRecordsApiService } from '@core/api/user-view-records-api.service';
import { DataGridFilter, type FilterTuple } from '@core/query/data-grid-filter';
import { FilterNullValue, FilterOperator } from '@core/query/filter-operator';

/** Marks notifications as read. Happens in the background: the user never hears of a failure. */
@Injectable()
export class NotificationsUserViewRecordsService {
  private readonly userViewRecords = inject(UserViewRecordsApiService);
  private readonly apiCache = inject(ApiCacheService);

  userViewedNotification(notificationId: number, source: UserViewRecordSource): Observable<unknown> {
    return this.record(source, [['id'], FilterOperator.EQUAL, notificationId]);
  }

  /** Those of one category, or all. */
  userViewedAllUnreadNotifications(source: UserViewRecordSource, category?: number): Observable<unknown> {
    const unread: FilterTuple = [['read_at'], FilterOperator.EQUAL, FilterNullValue.null];
    const ofCategory: FilterTuple[] =
      typeof category === 'number' ? [[['category'], FilterOperator.EQUAL, category]] : [];
    return this.record(source, unread, ...ofCategory);
  }

  private record(source: UserViewRecordSource, ...entries: FilterTuple[]): Observable<unknown> {
    this.apiCache.clearEndpoint('notification-categories');
    const filter = DataGridFilter.create(...entries);
    return this.userViewRecords.create(UserViewRecordReferenceType.notification, filter, source);
  }
}
