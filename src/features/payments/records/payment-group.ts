import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PermissionedEntity } from '@session/records/permissioned-entity';
import { MoneyAccount } from './money-account';
import { PaymentSchedule } from './payment-schedule';
import { PaymentTag } from './payment-tag';

/** The template from which payments are generated. */
export class PaymentGroup extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.paymentGroup;

  @Field('Number') id!: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') name?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') description?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') specific_symbol?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') constant_symbol?: string | null;
  /** Of each payment. */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') amount?: number | null;
  /** Of all payments together. */
  @Field('Number') total_amount?: number | null;
  @Field('Number') paid_amount?: number | null;
  @Field('String') payment_identifier_type?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') money_account_id?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') maturity_type?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') maturity_days?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Date') maturity_at?: Date | null;
  /** The main tag. */
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') payment_tag_id?: number | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') is_active?: boolean | null;
  /** Printed on proofs of payment. */
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') payment_purpose?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') vat_definition_id?: number | null;
  @Field('Number') created_by_user_id?: number | null;
  @Field('DateTime') paid_at?: Date | null;
  @Field('String') currency_id?: string | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('DateTime') deleted_at?: Date | null;
  @FieldInCreateFormat([]) @FieldInUpdateFormat() @Field('Array') payment_tag_ids?: number[] | null;
  @FieldInCreateFormat(null)
  @FieldInUpdateFormat()
  @Field(PaymentSchedule)
  payment_schedule?: PaymentSchedule | null;
  @Field('Number') payment_schedule_id?: number | null;
  @FieldInCreateFormat(true) @FieldInUpdateFormat() @Field('Boolean') enable_payment_services?: boolean | null;
  @FieldInCreateFormat([]) @FieldInUpdateFormat() @Field('Array') team_group_ids?: number[] | null;
  @Field('Boolean') is_constrained?: boolean | null;
  @Field(PaymentTag) payment_tag?: PaymentTag | null;
  @Field([PaymentTag]) payment_tags?: PaymentTag[] | null;
  @Field(MoneyAccount) money_account?: MoneyAccount | null;
  @Field('Number') payments_count?: number | null;
  @Field('Number') allows_manual_payments?: number | null;
  @FieldInUpdateFormat() @Field('Boolean') confirmation_allowed?: boolean | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Boolean') can_use_member_account?: boolean | null;
}
