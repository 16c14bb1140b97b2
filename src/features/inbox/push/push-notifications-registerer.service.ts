import { ErrorHandler, Injectable, type OnDestroy, inject } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { type Subscription, catchError, filter, of, switchMap, take } from 'rxjs';
import { DebugError } from '@core/errors/debug-error';
import { PushNotificationsService } from '@core/platform/push-notifications.service';
import { AuthService } from '@session/auth.service';
import { PushNotificationTokensApiService } from '@session/current-session/push-notification-tokens-api.service';

/** Lets the gateway send push messages of the selected login to this phone. Once a start of the app. */
@Injectable()
export class PushNotificationsRegistererService implements OnDestroy {
  private readonly auth = inject(AuthService);
  private readonly pushNotifications = inject(PushNotificationsService);
  private readonly tokensApi = inject(PushNotificationTokensApiService);
  private readonly errorHandler = inject(ErrorHandler);
  private attempt?: Subscription;

  observeBearerChangesToRegisterPushNotifications(): void {
    this.attempt?.unsubscribe();
    this.attempt = this.auth
      .getBearerToken()
      .pipe(
        take(1),
        catchError(() => of(null)),
        // Nobody is asked for permission before somebody acts.
        filter((bearer) => !!bearer),
        // An Android app that was built without Firebase's settings has no push messages.
        filter(() => Capacitor.isPluginAvailable('PushNotifications')),
        switchMap(() => this.pushNotifications.requestToken()),
        take(1),
        switchMap(({ value }) => this.tokensApi.registerToken(value)),
      )
      .subscribe({
        error: (original_error: unknown) =>
          this.errorHandler.handleError(
            new DebugError('Failed to automatically register Push Notifications token.', { original_error }),
          ),
      });
  }

  ngOnDestroy(): void {
    this.attempt?.unsubscribe();
  }
}
