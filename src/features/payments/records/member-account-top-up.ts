import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat } from '@core/entity/field';

/** Asks for a payment that tops a member account up. */
export class MemberAccountTopUp extends BaseEntity {
  /** Stands in the address, not in the body. */
  @Field('Number') member_account_id?: number | null;
  @FieldInCreateFormat() @Field('Number') amount?: number | null;
  @FieldInCreateFormat() @Field('Number') member_id?: number | null;
}
