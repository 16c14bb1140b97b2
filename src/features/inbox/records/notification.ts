import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { NOTIFICATION_PAYLOADS, type NotificationPayload } from './notification-payloads';
import { NotificationType } from './notification-type';

/** What the club's gateway tells one member. */
export class Notification extends BaseEntity {
  @Field('Number') id!: number;
  @Field('Number') member_id?: number | null;
  @Field('String') title?: string | null;
  @Field('String') body?: string | null;
  @Field('Number') type?: NotificationType | null;
  /** Empty while it is unread. */
  @Field('DateTime') read_at?: Date | null;
  @Field('DateTime') created_at?: Date | null;
  /** A record of the type's own, or what came for a type without one. Absent in a record that only changes a mark. */
  @Field('Object') payload?: NotificationPayload | Readonly<Record<string, unknown>> | null;

  constructor(data?: unknown) {
    super(data);
    const PayloadOfType = NOTIFICATION_PAYLOADS[this.type ?? NotificationType.general];
    // Types that lead nowhere come with null, and still have their icon.
    if (PayloadOfType && this.payload !== undefined) this.payload = new PayloadOfType(this.payload);
  }
}
