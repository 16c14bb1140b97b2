import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

/** A code drawn by the gateway, for payments and membership cards. */
export class QrCodeImage extends BaseEntity {
  @Field('String') type?: string | null;
  @Field('Number') size?: number | null;
  @Field('String') data?: string | null;
  @Field('String') correction_level?: string | null;
  @Field('String') content?: string | null;
}
