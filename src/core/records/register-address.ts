import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

/** An entry of the national address register. */
export class RegisterAddress extends BaseEntity {
  @Field('String') id!: string;
  @Field('String') city?: string | null;
  @Field('String') city_part?: string | null;
  @Field('String') postal_code?: string | null;
  @Field('String') street?: string | null;
  @Field('String') house_number?: string | null;
  @Field('String') orientation_number?: string | null;
  @Field('String') latitude?: string | null;
  @Field('String') longitude?: string | null;

  get formattedFullAddress(): string {
    return [this.formatAddress(', '), this.city, this.postal_code].join(', ');
  }

  /** The street line; villages without streets number their houses by part or town. */
  formatAddress(separator = '\n'): string {
    const { street, city_part, city, house_number, orientation_number } = this;
    const number = [house_number, orientation_number].filter(Boolean).join('/');
    const line = [street || city_part || city, number].filter(Boolean).join(' ');
    return street && city_part ? line + separator + city_part : line;
  }
}
