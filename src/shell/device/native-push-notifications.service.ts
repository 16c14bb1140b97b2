import { Injectable, type OnDestroy } from '@angular/core';
import { PushNotifications } from '@capacitor/push-notifications';
import { type Observable, ReplaySubject, Subject, catchError, defer, map, merge, of, switchMap, take } from 'rxjs';
import {
  type PushMessageData,
  PushNotificationsNotGrantedError,
  type PushNotificationsService,
  type PushToken,
} from '@core/platform/push-notifications.service';

@Injectable({ providedIn: 'root' })
export class NativePushNotificationsService implements PushNotificationsService, OnDestroy {
  private readonly initialized$ = new ReplaySubject<void>(1);
  private readonly taps$ = new Subject<PushMessageData>();
  private readonly tokens$ = new Subject<PushToken>();
  private readonly registrationErrors$ = new Subject<unknown>();

  readonly isInitialized$ = this.initialized$.asObservable();
  readonly actionPerformed$ = this.taps$.asObservable();

  constructor() {
    void Promise.allSettled([
      PushNotifications.addListener('registration', (token) => this.tokens$.next(token)),
      PushNotifications.addListener('registrationError', (error) => this.registrationErrors$.next(error)),
      PushNotifications.addListener('pushNotificationActionPerformed', ({ notification }) =>
        this.taps$.next(notification.data ?? {}),
      ),
    ]).then(() => {
      this.initialized$.next();
      this.initialized$.complete();
    });
  }

  isAllowed(): Observable<boolean> {
    return defer(() => PushNotifications.checkPermissions()).pipe(
      map(({ receive }) => receive === 'granted'),
      catchError(() => of(false)),
    );
  }

  requestToken(): Observable<PushToken> {
    return this.isInitialized$.pipe(
      switchMap(() => PushNotifications.requestPermissions()),
      switchMap(({ receive }) => {
        if (receive !== 'granted') throw new PushNotificationsNotGrantedError();
        return this.register();
      }),
    );
  }

  ngOnDestroy(): void {
    PushNotifications.removeAllListeners().catch(() => undefined);
    for (const stream of [this.taps$, this.tokens$, this.registrationErrors$]) stream.complete();
  }

  /** The phone answers with an event, perhaps before the call itself has ended. */
  private register(): Observable<PushToken> {
    const failure$ = this.registrationErrors$.pipe(
      map((error) => {
        throw error;
      }),
    );
    const call$ = defer(() => PushNotifications.register()).pipe(switchMap(() => []));
    return merge(this.tokens$, failure$, call$).pipe(take(1));
  }
}
