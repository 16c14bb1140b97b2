import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';

/** Members who are added to an event when it is made. */
export class EventAttendants extends BaseEntity {
  @FieldInCreateFormat([]) @FieldInUpdateFormat() @Field('Array') member_ids?: number[] | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') attendance_type_id?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Object') position_id?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Object') note?: string | null;
}
