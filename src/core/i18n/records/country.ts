/*
 * Describes a country's record, in which only `id` is required and the other fields may be absent
 * or null. Each property states its kind twice, as a TypeScript type and as the argument of
 * `Field`, so change both together.
 */
import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

export class Country extends BaseEntity {
  @Field('String') id!: string;
  @Field('String') name?: string | null;
  @Field('String') original_name?: string | null;
  @Field('String') dial_code?: string | null;
  @Field('String') language_id?: string | null;
  @Field('String') currency_id?: string | null;
  @Field('Number') numeric_code?: number | null;
  @Field('String') long_date_format?: string | null;
  @Field('String') short_date_format?: string | null;
  @Field('String') time_format?: string | null;
  @Field('String') alpha2?: string | null;
  @Field('Boolean') has_address_register?: boolean | null;
  @Field('Boolean') has_birthnumber_validator?: boolean | null;
}
