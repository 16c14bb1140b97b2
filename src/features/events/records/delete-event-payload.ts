import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { Event } from './event';

export class DeleteEventPayload extends BaseEntity {
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field(() => Event) event?: Event | null;
  /** Also the later events of the same repetition. */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Boolean') withFutureEvents?: boolean | null;
}
