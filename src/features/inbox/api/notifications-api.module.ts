import { NgModule } from '@angular/core';
import { UserViewRecordsApiModule } from '@core/api/user-view-records-api.module';
import { NotificationsUserViewRecordsService } from './notifications-user-view-records.service';

@NgModule({ imports: [UserViewRecordsApiModule], providers: [NotificationsUserViewRecordsService] })
export class NotificationsApiModule {}
