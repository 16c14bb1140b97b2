import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { MemberNewCount } from '@core/values/new-counts';

/** What the gateway sums up about the user of a login. */
export class UserOverview extends BaseEntity {
  @Field('Number') notifications?: number | null;
  /** Of all the user's members. */
  @Field('Number') total_notifications?: number | null;
  @Field([MemberNewCount]) member_notifications?: MemberNewCount[] | null;
  @Field('Boolean') mail_notifications_use_max_delay?: boolean | null;
  @Field('Number') active_sessions_count?: number | null;
  @Field('DateTime') app_last_activity_at?: Date | null;
  @Field('Boolean') app_notifications_active?: boolean | null;
  @Field('Number') app_active_sessions_count?: number | null;
  @Field('DateTime') web_push_last_activity_at?: Date | null;
  @Field('Number') web_push_active_subscriptions_count?: number | null;
  @Field('Boolean') web_push_notifications_active?: boolean | null;
}
