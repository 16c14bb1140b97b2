import { NgModule } from '@angular/core';
import { MembersApiModule } from '@features/members/api/members-api.module';
import { GeneralSecretariatRequestsApiService } from './general-secretariat-requests-api.service';
import { SecretariatRequestAttachmentsApiService } from './secretariat-request-attachments-api.service';
import { SecretariatRequestCategoriesApiService } from './secretariat-request-categories-api.service';
import {
  ManagementSecretariatRequestCommentsApiService,
  SecretariatRequestCommentsApiService,
} from './secretariat-request-comments-api.service';

@NgModule({
  imports: [MembersApiModule],
  providers: [
    GeneralSecretariatRequestsApiService,
    ManagementSecretariatRequestCommentsApiService,
    SecretariatRequestAttachmentsApiService,
    SecretariatRequestCategoriesApiService,
    SecretariatRequestCommentsApiService,
  ],
})
export class SecretariatRequestsApiModule {}
