import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import type { IconName } from '@core/graphics/icon-name';

const ICONS: readonly IconName[] = [
  'notification-type-events',
  'notification-type-new-post',
  'notification-type-new-comment',
  'notification-type-payments',
  'notification-type-member-update',
  'notification-type-requests',
];

/** Notifications about one subject. */
export class NotificationCategory extends BaseEntity {
  @Field('Number') value!: number;
  @Field('String') label?: string | null;
  @Field('String') icon?: IconName | null;
  @Field('Number') order?: number | null;
  @Field('Number') unread_notifications_count?: number | null;

  get categoryIconName(): IconName {
    return ICONS[this.value] ?? 'notification-type-others';
  }
}
