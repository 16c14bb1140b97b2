import { ErrorHandler } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Subject, of } from 'rxjs';
import { AppVersion } from '@core/environment/app-version';
import { APP_VERSION } from '@core/environment/app-version.token';
import { provideI18nTesting } from '@core/i18n/testing/provide-i18n-testing';
import { LocationService } from '@core/platform/location.service';
import { PushNotificationsService } from '@core/platform/push-notifications.service';
import { ToastService } from '@core/platform/toast.service';
import { NotificationsTestingApiService } from './notifications-testing-api.service';
import { TestPushNotificationsModalContentComponent } from './test-push-notifications-modal-content.component';

describe('TestPushNotificationsModalContentComponent', () => {
  beforeEach(() => vi.useFakeTimers());
  afterEach(() => vi.useRealTimers());

  it('tests once at a time, and asks five seconds after the answer', () => {
    const answers: Subject<object>[] = [];
    const sendTestNotification = vi.fn(() => {
      answers.push(new Subject());
      return answers[answers.length - 1];
    });
    TestBed.configureTestingModule({
      providers: [
        provideI18nTesting(),
        { provide: APP_VERSION, useValue: new AppVersion('24.50.1', 'tarnfold-member-app') },
        { provide: LocationService, useValue: {} },
        { provide: ToastService, useValue: {} },
        { provide: ErrorHandler, useValue: { handleError: vi.fn() } },
        { provide: PushNotificationsService, useValue: { requestToken: () => of({ value: 'phone' }) } },
      ],
    }).overrideComponent(TestPushNotificationsModalContentComponent, {
      set: {
        template: '',
        imports: [],
        providers: [{ provide: NotificationsTestingApiService, useValue: { sendTestNotification } }],
      },
    });
    const dialog = TestBed.createComponent(TestPushNotificationsModalContentComponent).componentInstance;
    const launch = () => dialog['sendTestPushNotifications']();
    launch();
    launch();
    expect(sendTestNotification).toHaveBeenCalledTimes(1);
    answers[0].error(new Error('lost'));
    launch();
    expect(sendTestNotification).toHaveBeenCalledTimes(2);
    vi.advanceTimersByTime(8000);
    answers[1].next({});
    vi.advanceTimersByTime(4999);
    expect(dialog['notificationSent']()).toBe(false);
    vi.advanceTimersByTime(1);
    expect(dialog['notificationSent']()).toBe(true);
  });
});
