import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

/** A phone number in two parts, as the gateway's forms keep it. */
export class PhoneNumberValue extends BaseEntity {
  @Field('String') phone_number?: string | null;
  /** Without the "+". */
  @Field(['Number', 'String']) dial_code?: number | string | null;
}
