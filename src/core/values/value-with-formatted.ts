import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

/** A number with the gateway's own text of it; sent as the bare number. */
export class ValueWithFormatted extends BaseEntity {
  @Field('Number') value?: number | null;
  @Field('String') formatted?: string | null;

  override transform(): unknown {
    return this.value;
  }
}
