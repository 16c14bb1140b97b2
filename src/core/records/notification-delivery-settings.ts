import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

export class NotificationDeliverySettings extends BaseEntity {
  @Field('Number') mail_delay_max?: number | null;
  @Field('Number') mail_delay_min?: number | null;
  @Field('Number') app_activity_threshold?: number | null;
  @Field('Number') web_push_activity_threshold?: number | null;
}
