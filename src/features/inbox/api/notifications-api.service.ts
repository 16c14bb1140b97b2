import { Injectable } from '@angular/core';
import { type Observable, map, switchMap, take } from 'rxjs';
import { ReadApiService } from '@core/api/read-api.service';
import { Notification } from '../records/notification';

@Injectable()
export class NotificationsApiService extends ReadApiService<Notification> {
  readonly endpoint = 'notifications';
  readonly model = Notification;

  markNotificationAsUnRead(id: number): Observable<Notification> {
    return this.buildUrl(id).pipe(
      take(1),
      switchMap((url) => this.httpClient.patch(url, { read: false })),
      map((answer) => this.initializeModel(answer)),
    );
  }
}
