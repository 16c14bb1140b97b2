import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';

/** Base of records that people give a colour. */
export class ColoredEntity extends BaseEntity {
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') color?: string | null;
}
