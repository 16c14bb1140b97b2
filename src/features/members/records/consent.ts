import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { NumberRange } from '@core/values/number-range';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PermissionedEntity } from '@session/records/permissioned-entity';
import { ConsentStatement, type StatementData } from './consent-statement';
import { ConsentType } from './consent-type';
import { ConsentVersion } from './consent-version';

const MONTHS_A_YEAR = 12;

const REPRESENTATIVE_NEEDED: StatementData = {
  icon: 'alert-triangle',
  atomType: 'danger',
  text: 'modules.consents/consent_statements.labels.representative_action_needed.val',
};
const ANSWER_NEEDED: StatementData = {
  icon: 'alert-triangle',
  atomType: 'warning',
  text: 'modules.consents/consent_statements.labels.action_needed.val',
};

/** A text with which the club asks its members to agree. */
export class Consent extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.consent;

  @Field('Number') id!: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') name?: string | null;
  /** Only the management reads it. */
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') internal_name?: string | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') allow_withdrawal?: boolean | null;
  /** In years. */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field(NumberRange) age_range?: NumberRange | null;
  /** Nobody enters the club without it. */
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') is_required?: boolean | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') acceptable_from?: number | null;
  /** Whoever agrees has to follow a link in an e-mail as well. */
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') mail_verification?: boolean | null;
  /** Null is for ever. */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') valid_months?: number | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') is_active?: boolean | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') position?: number | null;
  @Field('Number') type?: ConsentType | null;
  @Field('Number') active_version_id?: number | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('DateTime') updated_at?: Date | null;
  /** HTML. */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') content?: string | null;
  /** Keeps the old text as a version. */
  @FieldInUpdateFormat() @Field('Boolean') new_version?: boolean | null;
  /** Asks everybody again. */
  @FieldInUpdateFormat() @Field('Boolean') require_new_statements?: boolean | null;
  @Field(ConsentVersion) version?: ConsentVersion | null;
  /** That of the acting member. */
  @Field(() => ConsentStatement) my_statement?: ConsentStatement | null;
  /** False when somebody else has to answer for the acting member. */
  @Field('Boolean') my_statement_acceptable?: boolean | null;
  @FieldInCreateFormat([]) @FieldInUpdateFormat() @Field('Array') team_group_ids?: number[] | null;

  /** Rounded to two decimals. */
  get valid_years(): number | null {
    const months = this.valid_months;
    return Number.isInteger(months) ? Number(((months as number) / MONTHS_A_YEAR).toFixed(2)) : null;
  }

  set valid_years(years: number | null) {
    this.valid_months = Number.isInteger(years) ? (years as number) * MONTHS_A_YEAR : null;
  }

  get statementData(): StatementData | undefined {
    if (this.my_statement_acceptable === false) return REPRESENTATIVE_NEEDED;
    return this.my_statement ? this.my_statement.stateData : ANSWER_NEEDED;
  }

  /** An answer that no longer counts, so that the question is open again. */
  get isExpiredOrWithdrawn(): boolean {
    return !!this.my_statement && (this.my_statement.isExpired || this.my_statement.isWithdrawn);
  }

  get isCustomType(): boolean {
    return this.type === ConsentType.custom;
  }

  get management_name(): string | null | undefined {
    return this.internal_name || this.name;
  }

  /** A copy with another answer: records are replaced, never changed. */
  withStatement(my_statement: ConsentStatement): Consent {
    return new Consent({ ...this, my_statement });
  }
}
