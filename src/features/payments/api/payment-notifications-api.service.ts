import { Injectable } from '@angular/core';
import { type Observable, map, switchMap, take } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';

/** Reminds payers by e-mail. */
@Injectable()
export class PaymentNotificationsApiService extends BaseApiService {
  readonly endpoint = 'actions/models/payments/send_maturity_notification';

  sendPaymentNotification(paymentId: number): Observable<void> {
    return this.buildUrl(paymentId).pipe(
      take(1),
      switchMap((url) => this.httpClient.post(url, null)),
      map(() => undefined),
    );
  }
}
