import { NgModule } from '@angular/core';
import { MailingMessagesApiService } from '../api/mailing-messages-api.service';
import { UserOverviewsApiService } from '../api/user-overviews-api.service';
import { UsersWsApiService } from './users-ws-api.service';

@NgModule({ providers: [MailingMessagesApiService, UserOverviewsApiService, UsersWsApiService] })
export class UsersWsApiModule {}
