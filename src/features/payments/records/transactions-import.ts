import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat } from '@core/entity/field';
import type { IconName } from '@core/graphics/icon-name';
import type { AtomType } from '@core/values/atom-type';
import { BoardAuthor } from '@core/values/board-author';
import { BankImport } from './bank-import';
import { MoneyAccount } from './money-account';

export enum TransactionsImportStatus {
  ok = 0,
  pending = 1,
  failed = 2,
}

/** One import of bank transactions into a money account, from a file or through a bank connection. */
export class TransactionsImport extends BaseEntity {
  @Field('Number') id!: number;
  @Field('Number') transactions_count?: number | null;
  @Field('Number') bank_import_pairing_id?: number | null;
  @FieldInCreateFormat() @Field('Number') money_account_id?: number | null;
  @Field('Number') status?: TransactionsImportStatus | null;
  @Field('DateTime') last_transaction_datetime?: Date | null;
  @Field('DateTime') updated_at?: Date | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('Number') import_type?: number | null;
  @Field('Number') bank_id?: number | null;
  @Field('Number') created_by_user_id?: number | null;
  @Field('Number') created_by_member_id?: number | null;
  @FieldInCreateFormat() @Field('Number') file_id?: number | null;
  @FieldInCreateFormat() @Field('Date') from_date?: Date | null;
  /** Brings back transactions that were deleted here. */
  @FieldInCreateFormat() @Field('Boolean') recover_transactions?: boolean | null;
  @Field('Boolean') is_constrained?: boolean | null;
  @Field(MoneyAccount) money_account?: MoneyAccount | null;
  @Field(BankImport) bank_import_pairing?: BankImport | null;
  @Field(BoardAuthor) author?: BoardAuthor | null;

  /** The tooltip is a translation key. */
  get statusIcon(): { icon: IconName; color: AtomType; tooltip: string } {
    switch (this.status) {
      case TransactionsImportStatus.pending:
        return {
          icon: 'subtract-circle-bold',
          color: 'dark',
          tooltip: 'modules.transactions/labels.import_in_progress.val',
        };
      case TransactionsImportStatus.failed:
        return { icon: 'remove-circle', color: 'danger', tooltip: 'modules.transactions/labels.import_failed.val' };
      default:
        return {
          icon: 'check-circle-1',
          color: 'success',
          tooltip: 'modules.transactions/labels.import_successful.val',
        };
    }
  }
}
