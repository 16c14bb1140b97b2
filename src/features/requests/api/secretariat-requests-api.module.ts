import { NgModule } from '@angular/core';
import { GeneralSecretariatRequestsApiService } from './general-secretariat-requests-api.service';
import { SecretariatRequestAttachmentsApiService } from './secretariat-request-attachments-api.service';
import { SecretariatRequestCategoriesApiService } from './secretariat-request-categories-api.service';

@NgModule({
  providers: [
    GeneralSecretariatRequestsApiService,
    SecretariatRequestAttachmentsApiService,
    SecretariatRequestCategoriesApiService,
  ],
})
export class SecretariatRequestsApiModule {}
