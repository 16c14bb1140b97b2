import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

export class TeamAttendanceEventMember extends BaseEntity {
  @Field('Number') member_id!: number;
  @Field('Boolean') is_player?: boolean | null;
  @Field('Boolean') is_organizer?: boolean | null;
  @Field('Boolean') has_attended?: boolean | null;
  @Field('Number') event_attendance_id?: number | null;
  @Field('Number') attendance_type_id?: number | null;
  @Field('Number') trainer_role_id?: number | null;
  @Field('Number') position_id?: number | null;
  @Field('DateTime') confirmed_at?: Date | null;
  @Field('String') attendance_note?: string | null;
  @Field('String') note?: string | null;
}
