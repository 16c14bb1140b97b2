import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';

export class NullableDateRange extends BaseEntity {
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Date') from?: Date | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Date') to?: Date | null;

  static createEmpty(): NullableDateRange {
    return new NullableDateRange({});
  }

  get isEmpty(): boolean {
    return !this.from && !this.to;
  }
}
