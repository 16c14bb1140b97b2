import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat } from '@core/entity/field';

/** One answer to an event and the later ones of its repetition, until a day. */
export class StateAttendanceForRepetitiveEventPayload extends BaseEntity {
  @FieldInCreateFormat() @Field('Number') event_id?: number | null;
  @FieldInCreateFormat() @Field('Date') statement_till?: Date | null;
  @FieldInCreateFormat() @Field('Number') attendance_type_id?: number | null;
  @FieldInCreateFormat(null) @Field('String') attendance_note?: string | null;
}
