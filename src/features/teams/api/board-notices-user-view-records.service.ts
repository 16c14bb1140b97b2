import { Injectable, NgModule, inject } from '@angular/core';
import { UserViewRecordReferenceType } from '@core/api/user-view-record-reference-type';
import type { UserViewRecordSource } from '@core/api/user-view-record-source';
import { UserViewRecordsApiModule } from '@core/api/user-view-records-api.module';
import { UserViewRecordsApiService } from '@core/api/user-view-records-api.service';
import { DataGridFilter } from '@core/query/data-grid-filter';
import { FilterOperator } from '@core/query/filter-operator';

/** Tells the gateway, in the background, which notice boards the acting member has read. */
@Injectable()
export class BoardNoticesUserViewRecordsService {
  private readonly userViewRecords = inject(UserViewRecordsApiService);

  userViewedTeamBoardNotice(teamId: number, source: UserViewRecordSource): void {
    const filter = DataGridFilter.create([['team_id'], FilterOperator.EQUAL, teamId]);
    this.userViewRecords.create(UserViewRecordReferenceType.board_notice, filter, source).subscribe();
  }
}

@NgModule({ imports: [UserViewRecordsApiModule], providers: [BoardNoticesUserViewRecordsService] })
export class BoardNoticesUserViewRecordsModule {}
