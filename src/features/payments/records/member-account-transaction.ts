import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import type { AtomType } from '@core/values/atom-type';
import type { ColoredText } from '@core/values/colored-text';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { UserMemberReference } from '@core/values/user-member-reference';
import { ValueWithFormatted } from '@core/values/value-with-formatted';
import type { Event } from '@features/events/records/event';
import { Member } from '@features/members/records/member';
import { PermissionedEntity } from '@session/records/permissioned-entity';
import { balanceText } from './balance-text';
import { MemberAccount } from './member-account';
import { PaymentTransaction } from './payment-transaction';

export enum MemberAccountTransactionType {
  income = 0,
  outcome = 1,
}

/** An activity of a member account: a reward, a fee, a fine, a payment. */
export class MemberAccountTransaction extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.memberAccountTransaction;

  @Field('Number') id!: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') name?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') type?: MemberAccountTransactionType | null;
  /** Without a sign; `type` says the direction. */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field(ValueWithFormatted) amount?: ValueWithFormatted | null;
  @Field(ValueWithFormatted) account_state?: ValueWithFormatted | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') member_account_id?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') member_id?: number | null;
  @Field('Number') created_by_user_id?: number | null;
  @Field('Number') created_by_member_id?: number | null;
  /** What pairs a payment with this activity. */
  @Field('Number') payment_transaction_id?: number | null;
  /** The attendance that caused it. */
  @Field('Number') event_attendance_id?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') internal_note?: string | null;
  @Field('Number') kind?: number | null;
  @FieldInUpdateFormat() @Field('DateTime') cancelled_at?: Date | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('DateTime') updated_at?: Date | null;
  @Field(UserMemberReference) author?: UserMemberReference | null;
  @Field(() => Member) member?: Member | null;
  @Field(MemberAccount) member_account?: MemberAccount | null;
  @Field('Number') siblings_count?: number | null;
  @Field(() => PaymentTransaction) payment_transaction?: PaymentTransaction | null;

  /** Comes only when its service is asked for it. */
  event?: Event | null;

  get isIncome(): boolean {
    return this.type === MemberAccountTransactionType.income;
  }

  get isOutcome(): boolean {
    return this.type === MemberAccountTransactionType.outcome;
  }

  get statusColor(): AtomType {
    if (this.cancelled_at) return 'medium';
    if (this.isIncome) return 'success';
    return this.isOutcome ? 'danger' : 'text';
  }

  get accountStateStatus(): ColoredText {
    return balanceText(this.account_state);
  }

  get formattedAmount(): string {
    const amount = this.amount?.formatted ?? '';
    return this.isOutcome && amount ? `-${amount}` : amount;
  }
}
