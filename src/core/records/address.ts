import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';

/** A postal address without a street. */
export class Address extends BaseEntity {
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') country_id?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') city?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') postal_code?: string | null;
  @Field('String') country_name?: string | null;

  get isNotEmpty(): boolean {
    return !!(this.country_id || this.city || this.postal_code);
  }

  /** Something more than a country. */
  get hasAddressPart(): boolean {
    return !!(this.city || this.postal_code);
  }
}
