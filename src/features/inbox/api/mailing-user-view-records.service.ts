import { Injectable, inject } from '@angular/core';
import { type Observable, take, tap } from 'rxjs';
import { ApiCacheService } from '@core/api/api-cache.service';
import { UserViewRecordReferenceType } from '@core/api/user-view-record-reference-type';
import type { UserViewRecordSource } from '@core/api/user-view-record-source';
import { UserViewRecordsApiService } from '@core/api/user-view-records-api.service';
import { DataGridFilter, type FilterTuple } from '@core/query/data-grid-filter';
import { FilterOperator } from '@core/query/filter-operator';
import { MailingMessageField } from '../records/mailing-message-field';
import { MailingMessageRelation } from '../records/mailing-message-relation';
import { MailingMessagesApiService } from './mailing-messages-api.service';

/** Marks messages as seen by the acting member. Happens in the background: the user never hears of a failure. */
@Injectable()
export class MailingUserViewRecordsService {
  private readonly userViewRecords = inject(UserViewRecordsApiService);
  private readonly apiCache = inject(ApiCacheService);

  userViewedMailingMessage(id: number, source: UserViewRecordSource): Observable<unknown> {
    return this.record(source, [[MailingMessageField.id], FilterOperator.EQUAL, id]);
  }

  userViewedAllMailingMessages(source: UserViewRecordSource): Observable<unknown> {
    return this.record(source, [[MailingMessageRelation.was_seen_by_me], FilterOperator.EQUAL, false]);
  }

  private record(source: UserViewRecordSource, which: FilterTuple): Observable<unknown> {
    const filter = DataGridFilter.create(which);
    return this.userViewRecords.create(UserViewRecordReferenceType.mailing_message, filter, source).pipe(
      take(1),
      // Lists and counts know better from now on.
      tap(() => this.apiCache.clearEndpoint(MailingMessagesApiService.endpoint)),
    );
  }
}
