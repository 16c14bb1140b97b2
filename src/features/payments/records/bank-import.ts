import { addDays } from 'date-fns/addDays';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import type { AtomType } from '@core/values/atom-type';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PermissionedEntity } from '@session/records/permissioned-entity';
import { Bank } from './bank';

/** The club's connection to a bank, through which transactions are imported. */
export class BankImport extends PermissionedEntity {
  static readonly expiringSoonDaysCount = 14;
  readonly REFERENCE_TYPE = REFERENCE_TYPE.bankImport;

  @Field('Number') id!: number;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') name?: string | null;
  @FieldInCreateFormat() @Field('Number') bank_api_integration_id?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') token?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Boolean') agreement_accepted?: boolean | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') certificate_file_id?: number | null;
  @Field('Boolean') authenticated?: boolean | null;
  @Field('DateTime') updated_at?: Date | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('Boolean') is_constrained?: boolean | null;
  @Field(Bank) bank?: Bank | null;
  @Field('DateTime') authenticated_till?: Date | null;
  @Field('Number') money_accounts_count?: number | null;
  @Field('String') bank_auth_url?: string | null;

  get isExpiringSoon(): boolean {
    return !!this.authenticated && this.isValidOnlyUntil(addDays(new Date(), BankImport.expiringSoonDaysCount));
  }

  get isExpired(): boolean {
    return this.isValidOnlyUntil(new Date());
  }

  /** The text is a translation key; it takes `authenticatedTill`. */
  get status(): { text: string; color: AtomType } {
    if (!this.authenticated) return { text: 'modules.bank_imports/labels.not_authenticated.val', color: 'danger' };
    return this.isExpiringSoon
      ? { text: 'modules.bank_imports/labels.expiring.val', color: 'warning' }
      : { text: 'modules.bank_imports/labels.active.val', color: 'success' };
  }

  get formattedName(): string | null | undefined {
    const bank = this.bank?.name;
    if (!bank) return this.name;
    return this.name ? `${this.name} (${bank})` : bank;
  }

  private isValidOnlyUntil(time: Date): boolean {
    return !!this.authenticated_till && this.authenticated_till < time;
  }
}
