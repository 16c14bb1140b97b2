import { NgModule } from '@angular/core';
import { UserViewRecordsApiModule } from '@core/api/user-view-records-api.module';
import { MailingUserViewRecordsService } from './mailing-user-view-records.service';

@NgModule({ imports: [UserViewRecordsApiModule], providers: [MailingUserViewRecordsService] })
export class MailingUserViewRecordsModule {}
