/*
 * Describes one record for typed API traffic: a numeric id plus values that may each be absent or
 * null. The decorators repeat the types because TypeScript types are gone at run time, so a
 * property's decorator has to change together with its type.
 */
import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInUpdateFormat } from '@core/entity/field';
import { NullableDateRange } from '@core/values/nullable-date-range';
import { NullableDateTimeRange } from '@core/values/nullable-date-time-range';

/** One value of each control that chooses. */
export class ExampleEvent extends BaseEntity {
  /**
   * The id is the one field that is required and the one without FieldInUpdateFormat.
   */
  @Field('Number') id!: number;
  @FieldInUpdateFormat() @Field('Date') day?: Date | null;
  @FieldInUpdateFormat() @Field('DateTime') kick_off?: Date | null;
  @FieldInUpdateFormat() @Field(NullableDateRange) camp?: NullableDateRange | null;
  @FieldInUpdateFormat() @Field(NullableDateTimeRange) shift?: NullableDateTimeRange | null;
  @FieldInUpdateFormat() @Field('Number') founded?: number | null;
  @FieldInUpdateFormat() @Field('String') phone?: string | null;
  @FieldInUpdateFormat() @Field('String') country_id?: string | null;
  @FieldInUpdateFormat() @Field('Array') visitor_ids?: string[] | null;
  @FieldInUpdateFormat() @Field('String') position?: string | null;
}
