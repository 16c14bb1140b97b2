import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { User } from '@core/values/user';

/** One thing that happened to a record of the club: a change, or a message that was sent about it. */
export class ActivityLog extends BaseEntity {
  @Field('Number') id!: number;
  @Field('Number') user_id?: number | null;
  @Field('Number') object_type?: number | null;
  @Field('String') model_id?: string | null;
  @Field('Number') type?: ActivityLogType | null;
  @Field('String') label?: string | null;
  @Field('String') title?: string | null;
  /** Whatever the gateway keeps about it. */
  @Field('Object') meta?: unknown;
  @Field('DateTime') created_at?: Date | null;
  @Field(User) user?: User | null;
}

/** Kinds of messages; the gateway knows more kinds of entries. */
export enum ActivityLogType {
  notification = 7,
  emailNotification = 8,
}
