import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import type { IconName } from '@core/graphics/icon-name';
import type { AtomType } from '@core/values/atom-type';
import type { ColoredText } from '@core/values/colored-text';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { ValueWithFormatted } from '@core/values/value-with-formatted';
import { PermissionedEntity } from '@session/records/permissioned-entity';
import { balanceText } from './balance-text';
import { MemberAccountAnalytics } from './member-account-analytics';
import { MemberAccountPaymentsSummary } from './member-account-payments-summary';
import type { MemberAccountVisibilityType } from './member-account-visibility-type';

/** An account in money or points that the club keeps for its members. */
export class MemberAccount extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.memberAccount;

  @Field('Number') id!: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') name?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') money_account_id?: number | null;
  /** Null makes it an account in points. */
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') currency?: string | null;
  @FieldInCreateFormat()
  @FieldInUpdateFormat()
  @Field('Number')
  visibility_type?: MemberAccountVisibilityType | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') is_top_up_allowed?: boolean | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') can_pay_payments?: boolean | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('DateTime') updated_at?: Date | null;
  @Field('DateTime') deleted_at?: Date | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') send_transaction_notifications?: boolean | null;
  @Field('Number') members_count?: number | null;
  /** What all members have in it together. */
  @Field(ValueWithFormatted) states_sum?: ValueWithFormatted | null;
  @Field('DateTime') last_transaction_at?: Date | null;
  @Field(MemberAccountPaymentsSummary) payments_summary?: MemberAccountPaymentsSummary | null;
  @FieldInCreateFormat([]) @FieldInUpdateFormat() @Field('Array') team_group_ids?: number[] | null;
  /** Joined from an endpoint of its own. */
  @Field(MemberAccountAnalytics) member_account_analytics?: MemberAccountAnalytics | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') internal_note?: string | null;
  /** What members read about it. */
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') description?: string | null;

  get status(): ColoredText {
    return balanceText(this.states_sum);
  }

  get statusColor(): AtomType {
    return this.byBalance<AtomType>({ below: 'danger', zero: 'neutral', above: 'success' });
  }

  get statusIcon(): IconName {
    return this.byBalance({ below: 'app-face-sad', zero: 'app-face-neutral', above: 'app-face-happy' });
  }

  private byBalance<T>({ below, zero, above }: Record<'below' | 'zero' | 'above', T>): T {
    const balance = this.member_account_analytics?.state?.value ?? 0;
    if (balance < 0) return below;
    return balance > 0 ? above : zero;
  }
}
