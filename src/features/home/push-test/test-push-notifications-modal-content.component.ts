import { Component, DestroyRef, ErrorHandler, inject, signal } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { EMPTY, type Observable, catchError, delay, finalize, map, switchMap, take } from 'rxjs';
import { DebugError } from '@core/errors/debug-error';
import { tellsFailures } from '@core/errors/tells-failures';
import { helpLink } from '@core/help/help-link';
import { HELP_LINKS } from '@core/help/help-links';
import { capitalize } from '@core/lib/capitalize';
import { isAndroid } from '@core/lib/is-android';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { MODAL_CONTENT_ELEMENT_REF } from '@core/platform/dialog.service';
import { LocationService } from '@core/platform/location.service';
import { PushNotificationsService } from '@core/platform/push-notifications.service';
import { ToastService } from '@core/platform/toast.service';
import { NotificationType } from '@features/inbox/records/notification-type';
import type { ResultPageButton } from '@kit/result-page/result-page-button';
import { ResultPageComponent } from '@kit/result-page/result-page.component';
import { TestNotificationRequest, type TestNotificationResponse } from '../records/test-notification';
import { NotificationsTestingApiService } from './notifications-testing-api.service';

/** How long a message may take to the phone before the member is asked for it. */
const ARRIVES_WITHIN = 5000;

/** Sends a message to the member's phones, asks whether it has arrived, and offers help when it hasn't. */
@Component({
  selector: 'qor-test-push-notifications-modal-content',
  imports: [ResultPageComponent, TranslocoPipe],
  providers: [NotificationsTestingApiService],
  template: `
    @if (!notificationSent()) {
      <qor-result-page
        illustration="app-testing-notification"
        [button]="launchButton"
        [subTitle]="'modules.audits/push_notifications.actions.test.desc' | transloco"
        [title]="'modules.audits/push_notifications.actions.test.title' | transloco"
        [useMinimalisticView]="true"
      />
    } @else if (!notificationFailed()) {
      <qor-result-page
        illustration="app-testing-notification"
        [button]="yesButton"
        [links]="[noButton]"
        [title]="'modules.audits/push_notifications.labels.test_result.title' | transloco"
        [useMinimalisticView]="true"
      />
    } @else {
      <qor-result-page
        illustration="app-testing-notification"
        [button]="helpButton"
        [links]="[closeButton]"
        [subTitle]="'modules.audits/push_notifications.actions.failed_open_help.desc' | transloco"
        [title]="'modules.audits/push_notifications.actions.failed_open_help.title' | transloco"
        [useMinimalisticView]="true"
      />
    }
  `,
})
export class TestPushNotificationsModalContentComponent {
  private readonly pushNotifications = inject(PushNotificationsService);
  private readonly testing = inject(NotificationsTestingApiService);
  private readonly toasts = inject(ToastService);
  private readonly translations = inject(TranslocoService);
  private readonly location = inject(LocationService);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly tellFailure = tellsFailures();
  private readonly dialog = inject(MODAL_CONTENT_ELEMENT_REF, { optional: true });
  private readonly destroyRef = inject(DestroyRef);
  private readonly link = helpLink(
    isAndroid() ? HELP_LINKS.support.androidNotifications : HELP_LINKS.support.iosNotifications,
  );

  protected readonly notificationSent = signal(false);
  protected readonly notificationFailed = signal(false);
  private readonly isLoading = signal(false);
  private notificationInputData?: TestNotificationRequest;
  private notificationData?: TestNotificationResponse;

  protected readonly launchButton: ResultPageButton = {
    title$: this.text('modules.audits/push_notifications.actions.test.val'),
    isLoading$: toObservable(this.isLoading),
    action: () => this.sendTestPushNotifications(),
  };
  protected readonly yesButton: ResultPageButton = {
    title$: this.answer(true),
    action: () => this.handleNotificationIsSuccess(),
  };
  protected readonly noButton: ResultPageButton = {
    title$: this.answer(false),
    action: () => this.handleNotificationIsFailure(),
  };
  protected readonly helpButton: ResultPageButton = {
    title$: this.text('modules.audits/push_notifications.actions.failed_open_help.val'),
    action: () => this.location.openLink(this.link, '_blank'),
  };
  protected readonly closeButton: ResultPageButton = {
    title$: this.text('shared/actions.close.val'),
    action: () => this.dialog?.close(),
  };

  /** Without an answer the first step stays, for another try. */
  protected sendTestPushNotifications(): void {
    if (this.isLoading()) return;
    this.isLoading.set(true);
    this.pushNotifications
      .requestToken()
      .pipe(
        take(1),
        catchError((error: unknown) => this.giveUp(error)),
        switchMap(() => this.send()),
        delay(ARRIVES_WITHIN),
        finalize(() => this.isLoading.set(false)),
        takeUntilDestroyed({ destroyRef: this.destroyRef }),
      )
      .subscribe({
        next: () => this.notificationSent.set(true),
        error: this.tellFailure,
      });
  }

  private send(): Observable<void> {
    const request = new TestNotificationRequest({
      testing_type: 'mobile_only',
      type: NotificationType.testing,
      payload: {},
    });
    this.notificationInputData = request;
    return this.testing.sendTestNotification(request).pipe(
      map((answer) => {
        this.notificationData = answer;
      }),
    );
  }

  private giveUp(original_error: unknown): Observable<never> {
    const message = '[NotificationTest]: Registering new Subscription to notifications failed.';
    this.errorHandler.handleError(new DebugError(message, { original_error }));
    this.toasts.error(
      this.translations.translate('shared/labels.failure.title'),
      this.translations.translate('modules.audits/push_notifications.hints.token_request_failed.desc'),
    );
    this.dialog?.close();
    return EMPTY;
  }

  private handleNotificationIsSuccess(): void {
    this.toasts.success(
      this.translations.translate('modules.audits/push_notifications.hints.test_succeeded.title'),
      this.translations.translate('modules.audits/push_notifications.hints.test_succeeded.desc'),
    );
    this.dialog?.close();
  }

  private handleNotificationIsFailure(): void {
    const { notificationData, notificationInputData } = this;
    const message = '[NotificationTest]: Sending test notification failed.';
    this.errorHandler.handleError(new DebugError(message, { notificationData, notificationInputData }));
    this.toasts.success(
      this.translations.translate('modules.audits/push_notifications.hints.test_failed.title'),
      this.translations.translate('modules.audits/push_notifications.hints.test_failed.desc'),
    );
    this.notificationFailed.set(true);
  }

  private text(key: string): Observable<string> {
    return this.translations.selectTranslate(key);
  }

  private answer(value: boolean): Observable<string> {
    return this.translations.selectTranslate<string>('shared/labels.boolean.val', { value }).pipe(map(capitalize));
  }
}
