import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';

export class NumberRange extends BaseEntity {
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') from?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') to?: number | null;

  static createEmpty(): NumberRange {
    return new NumberRange({});
  }

  /** Both bounds are set; a bound of 0 counts as missing. */
  get isNotEmpty(): boolean {
    return !!this.from && !!this.to;
  }
}
