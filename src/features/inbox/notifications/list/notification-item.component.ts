import { Component, computed, input, output } from '@angular/core';
import { IonItemOption } from '@ionic/angular/ion-item-option';
import { TranslocoPipe } from '@jsverse/transloco';
import type { IconName } from '@core/graphics/icon-name';
import { FancyDatePipe } from '@core/i18n/fancy-date.pipe';
import { AtomDirective } from '@kit/atom/atom.directive';
import { DetailItemComponent } from '@kit/detail-item/detail-item.component';
import {
  DetailItemContentDirective,
  DetailItemSwipeActionsDirective,
  DetailItemThumbnailDirective,
} from '@kit/detail-item/detail-item-templates';
import { IconComponent } from '@kit/icon/icon.component';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { ThumbnailComponent } from '@kit/thumbnail/thumbnail.component';
import type { Notification } from '../../records/notification';

export interface NotificationSwipeEvent {
  notification: Notification;
  /** What it is to become. */
  type: 'read' | 'unread';
}

const SWIPE_ACTIONS = {
  read: { label: 'modules.notifications/actions.mark_as_read.val', color: 'danger', icon: 'view-1-alt' },
  unread: { label: 'modules.notifications/actions.mark_as_unread.val', color: 'success', icon: 'view-off' },
} as const;

/** A notification's row. What a tap on it does is up to the list around it. */
@Component({
  selector: 'qor-notification-item',
  imports: [
    AtomDirective,
    DetailItemComponent,
    DetailItemContentDirective,
    DetailItemSwipeActionsDirective,
    DetailItemThumbnailDirective,
    FancyDatePipe,
    IconComponent,
    IonItemOption,
    ItemTextComponent,
    ThumbnailComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-detail-item [class.unread]="isUnread()">
      <qor-thumbnail
        *qorDetailItemThumbnail
        size="small"
        [attr.aria-label]="isUnread() ? ('modules.posts/labels.unread_post.abbr' | transloco) : null"
        [attr.role]="isUnread() ? 'img' : null"
        [iconName]="icon()"
        [qorAtom]="isUnread() ? 'clubColor' : 'neutral'"
      />
      <ng-container *qorDetailItemContent>
        <qor-item-text class="body" size="small">{{ notification().body }}</qor-item-text>
        <qor-item-text size="subtitle">{{ notification().created_at | fancyDate: 'wiseDateTime' }}</qor-item-text>
      </ng-container>
      <ng-container *qorDetailItemSwipeActions>
        <ion-item-option [color]="swipeAction().color" (click)="swipe($event)">
          <qor-icon slot="top" width="20px" [icon]="swipeAction().icon" />
          <span>{{ swipeAction().label | transloco }}</span>
        </ion-item-option>
      </ng-container>
    </qor-detail-item>
    <!-- For those who can't swipe. -->
    @let label = swipeAction().label | transloco;
    <button type="button" [attr.aria-label]="label + ': ' + notification().body" (click)="swipe($event)">
      {{ label }}
    </button>
  `,
  styles: `
    :host {
      position: relative;
      display: block;
    }

    .unread .body {
      font-weight: 600;
    }

    ion-item-option {
      text-transform: none;
    }

    span,
    button {
      display: block;

      &::first-letter {
        text-transform: uppercase;
      }
    }

    /* Only keys bring it up. */
    button {
      position: absolute;
      inset-block-end: var(--qor-space-1);
      inset-inline-end: var(--qor-space-2);
      min-height: var(--qor-touch-target);
      padding: 0 var(--qor-space-4);
      border: 0;
      border-radius: var(--qor-radius-m);
      background: var(--theme-soft);
      color: inherit;
      font: inherit;
      font-weight: 600;

      &:not(:focus-visible) {
        opacity: 0;
        pointer-events: none;
      }
    }
  `,
})
export class NotificationItemComponent {
  readonly notification = input.required<Notification>();
  readonly notificationSwiped = output<NotificationSwipeEvent>();

  protected readonly isUnread = computed(() => !this.notification().read_at);
  protected readonly icon = computed((): IconName => {
    const { icon_name } = { ...this.notification().payload } as { icon_name?: IconName | '' };
    return icon_name || 'app-notification-not-active';
  });
  private readonly swipeType = computed(() => (this.isUnread() ? 'read' : 'unread'));
  protected readonly swipeAction = computed(() => SWIPE_ACTIONS[this.swipeType()]);

  /** The row under the action must not open, and it doesn't close by itself. */
  protected swipe(event: Event): void {
    event.stopPropagation();
    const row = (event.target as Element).closest<HTMLIonItemSlidingElement>('ion-item-sliding');
    void row?.close();
    this.notificationSwiped.emit({ notification: this.notification(), type: this.swipeType() });
  }
}
