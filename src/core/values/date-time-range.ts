import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { NullableDateTimeRange } from './nullable-date-time-range';

/** A range whose absent bounds are left out when it is sent. */
export class DateTimeRange extends NullableDateTimeRange {
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('DateTime') override from?: Date | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('DateTime') override to?: Date | null;

  static override createEmpty(): never {
    throw new Error(
      'DateTimeRange::createEmpty is not implemented. If use need to use empty value, use NullableDateTimeRange model instead.',
    );
  }
}
