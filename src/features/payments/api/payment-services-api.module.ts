import { NgModule } from '@angular/core';
import { PaymentServiceRequestsApiService } from './payment-service-requests-api.service';
import { PaymentServicesApiService } from './payment-services-api.service';

@NgModule({ providers: [PaymentServicesApiService, PaymentServiceRequestsApiService] })
export class PaymentServicesApiModule {}
