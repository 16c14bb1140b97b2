import { Component, inject } from '@angular/core';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { MODAL_CONTENT_ELEMENT_REF } from '@core/platform/dialog.service';
import type { ResultPageButton } from '@kit/result-page/result-page-button';
import { ResultPageComponent } from '@kit/result-page/result-page.component';

@Component({
  selector: 'qor-test-push-notification-response-modal-content',
  imports: [ResultPageComponent, TranslocoPipe],
  template: `
    <qor-result-page
      illustration="app-testing-notification"
      [button]="button"
      [subTitle]="'modules.audits/push_notifications.hints.notification_succeeded.desc' | transloco"
      [title]="'modules.audits/push_notifications.hints.notification_succeeded.title' | transloco"
    />
  `,
})
export class TestPushNotificationResponseModalContentComponent {
  private readonly dialog = inject(MODAL_CONTENT_ELEMENT_REF, { optional: true });

  protected readonly button: ResultPageButton = {
    title$: inject(TranslocoService).selectTranslate('shared/actions.ok.val'),
    action: () => this.dialog?.close(),
  };
}
