import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonItem } from '@ionic/angular/ion-item';
import { TranslocoService } from '@jsverse/transloco';
import { of, skip } from 'rxjs';
import { capitalize } from '@core/lib/capitalize';
import { inOwnTime } from '@core/live/in-own-time';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { AtomDirective } from '@kit/atom/atom.directive';
import { BadgeComponent } from '@kit/badge/badge.component';
import type { DynamicActionItem } from '@kit/dynamic-action-list/dynamic-action-list-item';
import { DynamicActionListComponent } from '@kit/dynamic-action-list/dynamic-action-list.component';
import { ItemDetailIconComponent } from '@kit/item-detail-icon/item-detail-icon.component';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { MaxDigitsPipe } from '@kit/max-digits/max-digits.pipe';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { ThumbnailComponent } from '@kit/thumbnail/thumbnail.component';
import { NotificationCategoriesApiService } from '../../api/notification-categories-api.service';
import type { NotificationCategory } from '../../records/notification-category';
import { UsersWsApiService } from '../../unread/users-ws-api.service';
import type { NotificationListCategory } from '../notification-list-category';
import { NotificationsModule } from '../notifications.module';

/** What the list of notifications can be limited to. A tap chooses. */
@Component({
  selector: 'qor-notification-categories-list',
  imports: [
    AtomDirective,
    BadgeComponent,
    DynamicActionListComponent,
    IonItem,
    ItemDetailIconComponent,
    ItemListComponent,
    ItemTextComponent,
    LoadedComponent,
    MaxDigitsPipe,
    NotificationsModule,
    ThumbnailComponent,
  ],
  template: `
    <qor-dynamic-action-list [items]="everything()" />
    <qor-loaded skeleton="textWithIcon" [of]="categories">
      @if (categories.value(); as categories) {
        <qor-item-list [inlineLines]="true">
          @for (category of categories; track category.value) {
            <ion-item [button]="true" [detail]="false" (click)="chooseCategory(category)">
              <qor-thumbnail slot="start" qorAtom="secondary" size="small" [iconName]="category.categoryIconName" />
              <qor-item-text>{{ labelOf(category) }}</qor-item-text>
              @if (category.unread_notifications_count; as count) {
                <qor-badge slot="end" qorAtom="clubColor">{{ count | maxDigits }}</qor-badge>
              }
              <qor-item-detail-icon slot="end" />
            </ion-item>
          }
        </qor-item-list>
      }
    </qor-loaded>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--qor-space-4);
      padding: var(--qor-space-4);
    }

    [slot='start'] {
      margin-inline-end: var(--qor-space-3);
    }

    [slot='end'] {
      margin-inline-start: var(--qor-space-2);
    }
  `,
})
export class NotificationCategoriesListComponent extends BaseFormComponent<NotificationListCategory> {
  private readonly api = inject(NotificationCategoriesApiService);
  private readonly translations = inject(TranslocoService);
  private readonly unreadCount$ = inject(UsersWsApiService).currentMemberNotificationsCount$;
  private readonly unreadCount = toSignal(this.unreadCount$);

  readonly activeCategory = input<NotificationListCategory>();
  readonly form = undefined;

  protected readonly labelOf = ({ label }: NotificationCategory) => capitalize(label ?? '');
  /** Each category says how much is unread in it. */
  protected readonly categories = keepLoaded({
    load: () => this.api.getNotificationCategories(true),
    announced$: this.unreadCount$.pipe(skip(1), inOwnTime()),
  });

  protected readonly everything = computed((): DynamicActionItem[] => {
    const count = this.unreadCount();
    const all = this.translations.translate<string>('modules.notifications/labels.all_notifications.val');
    const unread = this.translations.translate<string>('modules.notifications/labels.new_notifications.val');
    return [
      { type: 'dialog', label$: of(all), action: () => this.emitValue({ value: 'all', label: all }) },
      ...(count
        ? [
            {
              type: 'dialog' as const,
              label$: of(unread),
              badgeValue: count,
              action: () =>
                this.emitValue({ value: 'new', label: unread, unreadNotificationsCount$: this.unreadCount$ }),
            },
          ]
        : []),
    ];
  });

  protected chooseCategory(category: NotificationCategory): void {
    const { value, categoryIconName: icon, unread_notifications_count } = category;
    const unreadNotificationsCount$ = of(unread_notifications_count ?? 0);
    this.emitValue({ value, label: category.label ?? '', icon, unreadNotificationsCount$ });
  }

  override registerAsSafelyDeactivatedForm(): void {
    // Nothing is typed here that could be lost.
  }
}
