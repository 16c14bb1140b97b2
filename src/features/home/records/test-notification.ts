import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat } from '@core/entity/field';
import { Notification } from '@features/inbox/records/notification';
import { NotificationType } from '@features/inbox/records/notification-type';

/** Asks the gateway for a message to all phones of the login. */
export class TestNotificationRequest extends BaseEntity {
  @FieldInCreateFormat('mobile_only') @Field('String') testing_type?: string | null;
  @FieldInCreateFormat(NotificationType.testing) @Field('Number') type?: NotificationType | null;
  @FieldInCreateFormat(null) @Field('String') title?: string | null;
  @FieldInCreateFormat(null) @Field('String') body?: string | null;
  @FieldInCreateFormat(() => ({})) @Field('Object') payload?: Readonly<Record<string, unknown>> | null;
}

export class TestNotificationResponse extends BaseEntity {
  @Field(Notification) system_notification?: Notification | null;
  @Field('String') unique?: string | null;
  @Field('Boolean') success?: boolean | null;
  @Field('String') error?: string | null;
  @Field('Array') mobile_notifications?: unknown[] | null;
}
