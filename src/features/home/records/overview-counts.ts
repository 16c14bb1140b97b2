import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { MemberNewCount } from '@core/values/new-counts';

/** How many things wait for the acting member. */
export class OverviewCounts extends BaseEntity {
  @Field('Number') notifications?: number | null;
  /** Of all the user's members. */
  @Field('Number') total_notifications?: number | null;
  @Field([MemberNewCount]) member_notifications?: MemberNewCount[] | null;
  @Field('Number') application_events?: number | null;
  @Field('Number') organizing_events?: number | null;
  @Field('Number') nomination_events?: number | null;
  @Field('Number') unconfirmed_consents?: number | null;
  @Field('Number') pending_payments?: number | null;
}
