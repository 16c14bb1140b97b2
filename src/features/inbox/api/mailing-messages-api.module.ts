import { NgModule } from '@angular/core';
import { MailingMessagesApiService } from './mailing-messages-api.service';
import { ManagementMailingMessagesApiService } from './management-mailing-messages-api.service';

@NgModule({ providers: [MailingMessagesApiService, ManagementMailingMessagesApiService] })
export class MailingMessagesApiModule {}
