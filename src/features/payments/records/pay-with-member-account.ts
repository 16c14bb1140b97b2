import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat } from '@core/entity/field';

/** Pays a payment from a member account. */
export class PayWithMemberAccount extends BaseEntity {
  @FieldInCreateFormat() @Field('Number') amount?: number | null;
  @FieldInCreateFormat() @Field('Number') member_account_id?: number | null;
}
