import { isSameDay } from 'date-fns/isSameDay';
import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';

export class NullableDateTimeRange extends BaseEntity {
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('DateTime') from?: Date | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('DateTime') to?: Date | null;

  static createEmpty(): NullableDateTimeRange {
    return new NullableDateTimeRange({});
  }

  get isEmpty(): boolean {
    return !this.from && !this.to;
  }

  get isCompleteRange(): boolean {
    return !!this.from && !!this.to;
  }

  get isSingleDay(): boolean {
    return !!this.from && !!this.to && isSameDay(this.from, this.to);
  }
}
