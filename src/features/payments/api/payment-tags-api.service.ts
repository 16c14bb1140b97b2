import { Injectable } from '@angular/core';
import { CrudApiService } from '@core/api/crud-api.service';
import { PaymentTag } from '../records/payment-tag';

@Injectable()
export class PaymentTagsApiService extends CrudApiService<PaymentTag> {
  readonly endpoint = 'management/payment-tags';
  readonly model = PaymentTag;
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;
}
