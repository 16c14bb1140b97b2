import { TestBed } from '@angular/core/testing';
import { Capacitor } from '@capacitor/core';
import { of } from 'rxjs';
import { PushNotificationsService } from '@core/platform/push-notifications.service';
import { AuthService } from '@session/auth.service';
import { PushNotificationTokensApiService } from '@session/current-session/push-notification-tokens-api.service';
import { PushNotificationsRegistererService } from './push-notifications-registerer.service';

describe('PushNotificationsRegistererService', () => {
  it.each([
    [true, 'token', 1],
    [false, 'token', 0],
    [true, null, 0],
  ])('with a push service: %s, for a login: %s, names the phone %s times', (isAvailable, bearer, times) => {
    vi.spyOn(Capacitor, 'isPluginAvailable').mockReturnValue(isAvailable);
    const registerToken = vi.fn(() => of(undefined));
    TestBed.configureTestingModule({
      providers: [
        PushNotificationsRegistererService,
        { provide: AuthService, useValue: { getBearerToken: () => of(bearer) } },
        { provide: PushNotificationsService, useValue: { requestToken: () => of({ value: 'phone' }) } },
        { provide: PushNotificationTokensApiService, useValue: { registerToken } },
      ],
    });
    TestBed.inject(PushNotificationsRegistererService).observeBearerChangesToRegisterPushNotifications();
    expect(registerToken).toHaveBeenCalledTimes(times);
  });
});
