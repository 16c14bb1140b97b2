/*
 * Wraps the default delivery settings of a club's notifications as a nested record that is only
 * read.
 */
import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { NotificationDeliverySettings } from './notification-delivery-settings';

export class ClubNotificationsConfiguration extends BaseEntity {
  @Field(NotificationDeliverySettings) default?: NotificationDeliverySettings | null;
}
