import { Component, inject, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { ButtonComponent } from '@kit/button/button.component';
import type { NotificationCategoryChoice } from '../../api/notification-category-modifier';
import { MarkNotificationsService } from '../mark-notifications.service';

/** Marks the notifications of the shown category as read, or all. */
@Component({
  selector: 'qor-mark-all-notifications-read-button',
  imports: [ButtonComponent, TranslocoPipe],
  template: `
    <qor-button color="systemContrast" fill="color" (click)="markAll()">{{
      'modules.posts/actions.mark_all_as_read.val' | transloco
    }}</qor-button>
  `,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class MarkAllNotificationsReadButtonComponent {
  private readonly marks = inject(MarkNotificationsService);

  readonly activeCategoryValue = input<NotificationCategoryChoice['value']>();

  protected markAll(): void {
    const category = this.activeCategoryValue();
    this.marks.markAllNotificationsAsRead(typeof category === 'number' ? category : undefined);
  }
}
