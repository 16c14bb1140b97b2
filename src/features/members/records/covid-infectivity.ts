import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

/** The codes of `document_type` and `status` are the gateway's own. */
export class CovidInfectivity extends BaseEntity {
  @Field('Number') document_type?: number | null;
  @Field('DateTime') valid_from?: Date | null;
  @Field('DateTime') valid_to?: Date | null;
  @Field('Number') status?: number | null;
  /** A submitted document waits for approval. */
  @Field('Boolean') has_pending?: boolean | null;
}
