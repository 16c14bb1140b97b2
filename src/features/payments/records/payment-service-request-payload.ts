import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

export class PaymentServiceRequestPayload extends BaseEntity {
  /** The provider's page for this request. */
  @Field('String') gw_url?: string | null;
}
