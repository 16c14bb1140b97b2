import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';

/** Whether a team's events go into the member's own calendar. */
export class TeamCalendarSubscription extends BaseEntity {
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') team_id!: number;
  @Field('Number') member_id?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Boolean') icalendar_events?: boolean | null;
  @Field('DateTime') updated_at?: Date | null;
  @Field('String') team_name?: string | null;
}
