import { Injectable } from '@angular/core';
import { CrudApiService } from '@core/api/crud-api.service';
import { Payment } from '../records/payment';
import { PaymentGroupsApiService } from './payment-groups-api.service';

/** Payments as the club's staff look after them. Groups add up what theirs come to. */
@Injectable()
export class ManagementPaymentsApiService extends CrudApiService<Payment> {
  readonly endpoint = 'management/payments';
  readonly model = Payment;
  protected override readonly relatedEndpoints = [PaymentGroupsApiService.endpoint];
}
