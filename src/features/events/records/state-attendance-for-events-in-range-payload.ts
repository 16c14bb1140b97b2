import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat } from '@core/entity/field';
import { DateRange } from '@core/values/date-range';

/** One answer to all events of a period. */
export class StateAttendanceForEventsInRangePayload extends BaseEntity {
  @FieldInCreateFormat() @Field(DateRange) range?: DateRange | null;
  @FieldInCreateFormat() @Field('Number') attendance_type_id?: number | null;
  @FieldInCreateFormat(null) @Field('String') attendance_note?: string | null;
}
