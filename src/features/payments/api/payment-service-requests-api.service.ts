import { Injectable } from '@angular/core';
import { type Observable, throwError } from 'rxjs';
import { CrudApiService } from '@core/api/crud-api.service';
import { PaymentServiceRequest } from '../records/payment-service-request';

const refuse = (): Observable<never> => throwError(() => new Error('Method not allowed'));

/** Requests are made and given up, never changed. Those of a payment are read from the payment. */
@Injectable()
export class PaymentServiceRequestsApiService extends CrudApiService<PaymentServiceRequest> {
  readonly endpoint = 'payment-service-requests';
  readonly model = PaymentServiceRequest;

  override getAll = refuse;
  override getAllWithMeta = refuse;
  override update = refuse;
  override updatePart = refuse;
  override changeOrder = refuse;
}
