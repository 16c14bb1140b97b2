import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

const ICONS = [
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
  @Field('String') icon?: string | null;
  @Field('Number') order?: number | null;
  @Field('Number') unread_notifications_count?: number | null;

  get categoryIconName(): string {
    return ICONS[this.value] ?? 'notification-type-others';
  }
}
