/*
 * Holds a position that is only read; either part may be missing.
 */
import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

export class Coordinates extends BaseEntity {
  @Field('Number') latitude?: number | null;
  @Field('Number') longitude?: number | null;
}
