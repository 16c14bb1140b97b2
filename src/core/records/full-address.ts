import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { EntityTransformFormat } from '@core/entity/field-descriptor';
import type { Equatable } from '@core/values/values-equal';
import { Address } from './address';

const IDENTIFYING_FIELDS = ['country_id', 'register_id', 'city', 'street', 'postal_code'] as const;

export class FullAddress extends Address implements Equatable {
  /** Set when the address was found in the national address register. */
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') register_id?: string | null;
  /** With the house number. */
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') street?: string | null;
  @Field('Number') latitude?: number | null;
  @Field('Number') longitude?: number | null;

  static createEmpty(): FullAddress {
    return new FullAddress({});
  }

  override get isNotEmpty(): boolean {
    return !!this.register_id || this.hasAddressPart;
  }

  override get hasAddressPart(): boolean {
    return !!(this.city || this.street || this.postal_code);
  }

  equals(other?: FullAddress | null): boolean {
    return !!other && IDENTIFYING_FIELDS.every((field) => this[field] === other[field]);
  }

  override toString(): string {
    return [...IDENTIFYING_FIELDS, 'country_name' as const].map((field) => this[field]).join(', ');
  }

  /** An address is replaced as a whole, so an update names the emptied parts too. */
  override transform(): unknown {
    return super.transform(EntityTransformFormat.create);
  }
}
