import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';

export class PaymentServiceSettings extends BaseEntity {
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') go_id?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') client_id?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') client_secret?: string | null;
  /** Takes no real money. */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Boolean') sandbox?: boolean | null;
}
