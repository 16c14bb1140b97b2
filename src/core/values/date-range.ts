import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';

export class DateRange extends BaseEntity {
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Date') from?: Date | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Date') to?: Date | null;
}
