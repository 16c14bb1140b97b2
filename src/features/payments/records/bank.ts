import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { HELP_LINKS } from '@core/help/help-links';

const CSOB_BIC = 'CEKOCZPP';

export class Bank extends BaseEntity {
  @Field('Number') id!: number;
  @Field('String') country_id?: string | null;
  @Field('String') name?: string | null;
  /** The national bank code. */
  @Field('String') code?: string | null;
  @Field('String') bic?: string | null;
  @Field('Boolean') file_import_supported?: boolean | null;
  @Field('Boolean') is_active?: boolean | null;
  @Field('Object') additional_data?: unknown;
  @Field('Boolean') prefer_iban?: boolean | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('DateTime') updated_at?: Date | null;

  get formattedName(): string {
    return `${this.code ?? ''} ${this.name ?? ''}`.trim();
  }

  get isCSOB(): boolean {
    return this.bic === CSOB_BIC;
  }

  /** The help page about this bank. */
  get supportGoLink(): string | null {
    return this.isCSOB ? HELP_LINKS.support.csob : null;
  }
}
