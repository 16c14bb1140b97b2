import { Injectable } from '@angular/core';
import { type Observable, map, switchMap, take } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import { type TestNotificationRequest, TestNotificationResponse } from '../records/test-notification';

@Injectable()
export class NotificationsTestingApiService extends BaseApiService {
  readonly endpoint = 'testing/notifications';

  sendTestNotification(request: TestNotificationRequest): Observable<TestNotificationResponse> {
    return this.buildUrl().pipe(
      take(1),
      switchMap((url) => this.httpClient.post(url, request.inCreateFormat)),
      map((answer) => new TestNotificationResponse(answer)),
    );
  }
}
