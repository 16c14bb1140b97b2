import { NgModule } from '@angular/core';
import { OverviewsApiService } from '@features/home/new-items/overviews-api.service';
import { MailingMessagesApiService } from '../api/mailing-messages-api.service';
import { UserOverviewsApiService } from '../api/user-overviews-api.service';
import { UsersWsApiService } from './users-ws-api.service';

@NgModule({ providers: [MailingMessagesApiService, OverviewsApiService, UserOverviewsApiService, UsersWsApiService] })
export class UsersWsApiModule {}
