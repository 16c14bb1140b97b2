import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { isDeepBlank } from '@core/lib/is-deep-blank';
import { FullAddress } from '@core/records/full-address';
import { BankImport } from './bank-import';
import { MoneyAccount } from './money-account';

/** A money account as the club's staff see it. */
export class ManagementMoneyAccount extends MoneyAccount {
  /** The bank connection that feeds the account. */
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') bank_import_pairing_id?: number | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') import_outbound?: boolean | null;
  /** Incoming transactions find their payments by the payment reference. */
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') payment_pairing?: boolean | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') billing_name?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field(FullAddress) billing_address?: FullAddress | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') billing_company_id?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') billing_company_vat_id?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') billing_stamp_image_id?: number | null;
  @Field(BankImport) bank_import_pairing?: BankImport | null;

  get hasActiveTransactionsImport(): boolean {
    return this.isFileSyncType || (this.isApiSyncType && !!this.bank_import_pairing_id);
  }

  /** Whether proofs of payment name somebody else than the club. */
  get hasBillingData(): boolean {
    return !isDeepBlank([
      this.billing_name,
      this.billing_address,
      this.billing_company_id,
      this.billing_company_vat_id,
      this.billing_stamp_image_id,
    ]);
  }
}
