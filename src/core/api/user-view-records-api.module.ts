import { NgModule } from '@angular/core';
import { UserViewRecordsApiService } from './user-view-records-api.service';

@NgModule({ providers: [UserViewRecordsApiService] })
export class UserViewRecordsApiModule {}
