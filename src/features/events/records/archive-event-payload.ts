import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { Event } from './event';

export class ArchiveEventPayload extends BaseEntity {
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field(() => Event) event?: Event | null;
  /** Also the later events of the same repetition. */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Boolean') withFutureEvents?: boolean | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Boolean') notifyMembers?: boolean | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') eventCancellationTypeId?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') cancellationNote?: string | null;
}
