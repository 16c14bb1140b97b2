import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat } from '@core/entity/field';
import type { EventPurpose } from './event-purpose';

/** Gives a purpose to an event that has none. */
export class SetEventPurposePayload extends BaseEntity {
  @FieldInCreateFormat() @Field('String') purpose?: EventPurpose | null;
  @FieldInCreateFormat(false) @Field('Boolean') keep_active?: boolean | null;
  /** Who said to come becomes an attendant. */
  @FieldInCreateFormat(false) @Field('Boolean') keep_attending?: boolean | null;
}
