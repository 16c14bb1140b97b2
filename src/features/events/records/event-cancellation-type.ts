import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PermissionedEntity } from '@session/records/permissioned-entity';
import type { EventCancellationNoteType } from './event-cancellation-note-type';

/** A reason for which the club cancels events. */
export class EventCancellationType extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.eventCancellationType;

  @Field('Number') id!: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') label!: string;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') note_type?: EventCancellationNoteType | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') position?: number | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') pay_place_booking_fee?: boolean | null;
  @Field('Date') created_at?: Date | null;
  @Field('Date') updated_at?: Date | null;
  @Field('Date') deleted_at?: Date | null;
}
