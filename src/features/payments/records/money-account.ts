import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PermissionedEntity } from '@session/records/permissioned-entity';
import { Bank } from './bank';
import { MoneyAccountType } from './money-account-type';
import { TransactionsSyncType } from './transactions-sync-type';

/** A bank account or cash box into which the club collects payments. */
export class MoneyAccount extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.moneyAccount;

  @Field('Number') id!: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') name?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') type?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') bank_id?: number | null;
  /** Only its presence matters here. */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Object') bank_account_data?: unknown;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') currency?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') transactions_sync_type?: number | null;
  @FieldInCreateFormat(true) @FieldInUpdateFormat() @Field('Boolean') enable_payment_services?: boolean | null;
  @Field('DateTime') last_import_at?: Date | null;
  @Field('String') iban?: string | null;
  @Field('String') display_bank_account?: string | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('DateTime') updated_at?: Date | null;
  @FieldInUpdateFormat() @Field('Boolean') confirmation_allowed?: boolean | null;
  @Field(Bank) bank?: Bank | null;
  @FieldInCreateFormat([]) @FieldInUpdateFormat() @Field('Array') team_group_ids?: number[] | null;
  @Field('Boolean') supports_payment_symbols?: boolean | null;

  get formatted(): string | null | undefined {
    return this.display_bank_account;
  }

  get isBankAccount(): boolean {
    return this.type === MoneyAccountType.bank_account;
  }

  get isCashRegister(): boolean {
    return this.type === MoneyAccountType.cash_register;
  }

  get hasSyncEnabled(): boolean {
    return this.transactions_sync_type !== TransactionsSyncType.none;
  }

  get isFileSyncType(): boolean {
    return this.transactions_sync_type === TransactionsSyncType.file;
  }

  get isApiSyncType(): boolean {
    return this.transactions_sync_type === TransactionsSyncType.api;
  }

  equals(other: MoneyAccount | null | undefined): boolean {
    return !!other && other.id === this.id;
  }
}
