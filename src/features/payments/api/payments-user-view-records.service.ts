import { Injectable, NgModule, inject } from '@angular/core';
import { UserViewRecordReferenceType } from '@core/api/user-view-record-reference-type';
import type { UserViewRecordSource } from '@core/api/user-view-record-source';
import { UserViewRecordsApiModule } from '@core/api/user-view-records-api.module';
import { UserViewRecordsApiService } from '@core/api/user-view-records-api.service';
import { DataGridFilter } from '@core/query/data-grid-filter';
import { FilterOperator } from '@core/query/filter-operator';

/** Tells the gateway, in the background, which payments the acting member has looked at. */
@Injectable()
export class PaymentsUserViewRecordsService {
  private readonly userViewRecords = inject(UserViewRecordsApiService);

  userViewedPayment(paymentId: number, source: UserViewRecordSource): void {
    const filter = DataGridFilter.create([['id'], FilterOperator.EQUAL, paymentId]);
    this.userViewRecords.create(UserViewRecordReferenceType.payment, filter, source).subscribe();
  }
}

@NgModule({ imports: [UserViewRecordsApiModule], providers: [PaymentsUserViewRecordsService] })
export class PaymentsUserViewRecordsModule {}
