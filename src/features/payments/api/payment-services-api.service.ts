import { Injectable } from '@angular/core';
import { CrudApiService } from '@core/api/crud-api.service';
import { PaymentService } from '../records/payment-service';

@Injectable()
export class PaymentServicesApiService extends CrudApiService<PaymentService> {
  readonly endpoint = 'payment-services';
  readonly model = PaymentService;
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;
}
