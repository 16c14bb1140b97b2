import { Injectable, NgModule, inject } from '@angular/core';
import { UserViewRecordReferenceType } from '@core/api/user-view-record-reference-type';
import type { UserViewRecordSource } from '@core/api/user-view-record-source';
import { UserViewRecordsApiModule } from '@core/api/user-view-records-api.module';
import { UserViewRecordsApiService } from '@core/api/user-view-records-api.service';
import { DataGridFilter } from '@core/query/data-grid-filter';
import { FilterOperator } from '@core/query/filter-operator';

/** Tells the gateway, in the background, what of an event the acting member has seen. */
@Injectable()
export class EventsUserViewRecordsService {
  private readonly userViewRecords = inject(UserViewRecordsApiService);

  userViewedEvent(eventId: number, source: UserViewRecordSource): void {
    this.tell(UserViewRecordReferenceType.event, FilterOperator.EQUAL, eventId, source);
  }

  userViewedEventAttendances(eventId: number, source: UserViewRecordSource): void {
    this.tell(UserViewRecordReferenceType.attendances_of_event, FilterOperator.EQUAL, eventId, source);
  }

  userViewedEventComments(commentIds: readonly number[] | null | undefined, source: UserViewRecordSource): void {
    if (commentIds?.length) {
      this.tell(UserViewRecordReferenceType.event_comments, FilterOperator.IN, commentIds, source);
    }
  }

  private tell(
    type: UserViewRecordReferenceType,
    operator: FilterOperator,
    value: unknown,
    source: UserViewRecordSource,
  ): void {
    this.userViewRecords.create(type, DataGridFilter.create([['id'], operator, value]), source).subscribe();
  }
}

@NgModule({ imports: [UserViewRecordsApiModule], providers: [EventsUserViewRecordsService] })
export class EventsUserViewRecordsModule {}
