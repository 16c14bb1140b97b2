import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PermissionedEntity } from '@session/records/permissioned-entity';
import { MoneyAccount } from './money-account';
import { toCents } from './payment-amounts';
import { TransactionPaymentMethod } from './transaction-payment-method';

/** Money that has come into one of the club's money accounts. */
export class Transaction extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.transaction;

  @Field('Number') id!: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') type?: string | null;
  @Field('String') payment_method?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') money_account_id?: number | null;
  /** The account from which the money has come. */
  @FieldInCreateFormat(null)
  @FieldInUpdateFormat()
  @Field('String')
  counter_party_bank_account_number?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') counter_party_bank_account_name?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') payment_identifier?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') constant_symbol?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') specific_symbol?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') currency?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Date') maturity_at?: Date | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') amount?: number | null;
  @Field('Number') instructed_amount?: number | null;
  @Field('String') instructed_currency?: string | null;
  @Field('Number') exchange_rate?: number | null;
  /** The part that has been paired with payments. */
  @Field('Number') accounted_amount?: number | null;
  @Field('DateTime') accounted_at?: Date | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('Boolean') is_constrained?: boolean | null;
  @Field('Number') payments_count?: number | null;
  @Field('Number') payment_transactions_count?: number | null;
  @Field(MoneyAccount) money_account?: MoneyAccount | null;
  @Field('Array') team_group_ids?: number[] | null;
  @Field('Number') supports_payment_symbols?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') first_note?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') second_note?: string | null;
  @Field('Number') created_by_user_id?: number | null;
  @Field('String') bank_payment_identifier?: string | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') accounted_individually?: boolean | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Object') internal_note?: unknown;

  get remainingAmount(): number {
    return toCents((this.amount ?? 0) - (this.accounted_amount ?? 0));
  }

  get isBankTransaction(): boolean {
    return this.payment_method === TransactionPaymentMethod.bank_transaction;
  }

  get isCashTransaction(): boolean {
    return this.payment_method === TransactionPaymentMethod.cash;
  }

  get isPaymentServiceTransaction(): boolean {
    return this.payment_method === TransactionPaymentMethod.payment_service;
  }

  get memberAccountTransactionsCount(): number {
    return Math.max(0, (this.payment_transactions_count ?? 0) - (this.payments_count ?? 0));
  }
}
