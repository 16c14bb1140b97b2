import { Field, FieldInCreateFormat } from '@core/entity/field';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PermissionedEntity } from '@session/records/permissioned-entity';
import type { MemberAccount } from './member-account';
import type { MemberAccountTransaction } from './member-account-transaction';
import { Payment } from './payment';
import { Transaction } from './transaction';

/** A payment and the money that pays it: a transaction, or a booking of a member account. */
export class PaymentTransaction extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.paymentTransaction;

  @Field('Number') id!: number;
  @FieldInCreateFormat() @Field('Number') payment_id?: number | null;
  @FieldInCreateFormat() @Field('Number') transaction_id?: number | null;
  @Field('Number') source_member_account_transaction_id?: number | null;
  @Field('Number') target_member_account_transaction_id?: number | null;
  @FieldInCreateFormat(null) @Field('Number') amount?: number | null;
  @Field('DateTime') created_at?: Date | null;
  @Field(() => Payment) payment?: Payment | null;
  @Field(Transaction) transaction?: Transaction | null;
  @Field('Number') created_by_user_id?: number | null;

  /** These come only when their service is asked for them. */
  source_member_account?: MemberAccount | null;
  source_member_account_transaction?: MemberAccountTransaction | null;
  target_member_account?: MemberAccount | null;
  target_member_account_transaction?: MemberAccountTransaction | null;

  get isPaidWithMemberAccounts(): boolean {
    return !!this.source_member_account_transaction_id && !this.transaction_id;
  }
}
