import { Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import { dialogOpener } from '@kit/dialog/dialog-opener';

/** Whether push messages reach this phone. Both speak once their dialog stands. */
@Injectable()
export class AuditsModalFormsService {
  private readonly open = dialogOpener();

  openTestPushNotificationsModal(presentingElement?: HTMLElement): Observable<void> {
    return this.open({
      title: 'modules.audits/push_notifications.actions.open_test.val',
      load: () =>
        import('./test-push-notifications-modal-content.component').then(
          (m) => m.TestPushNotificationsModalContentComponent,
        ),
      presentingElement,
    });
  }

  /** For somebody who has tapped the test message. */
  openTestPushNotificationsResponseModal(presentingElement?: HTMLElement): Observable<void> {
    return this.open({
      title: 'modules.audits/push_notifications.hints.notification_succeeded.title',
      load: () =>
        import('./test-push-notification-response-modal-content.component').then(
          (m) => m.TestPushNotificationResponseModalContentComponent,
        ),
      presentingElement,
    });
  }
}
