import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

export class EventCalendarAttendant extends BaseEntity {
  @Field('Number') event_attendance_id?: number | null;
  @Field('Number') member_id?: number | null;
  @Field('String') member_full_name?: string | null;
  @Field('Object') member_image_id?: number | null;
  @Field('Object') attendance_type_id?: number | null;
}
