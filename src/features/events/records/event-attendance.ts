import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { Money } from '@core/values/money';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { StatusColor } from '@core/values/status-color';
import { CovidInfectivity } from '@features/members/records/covid-infectivity';
import { Member } from '@features/members/records/member';
import { MemberRepresentative } from '@features/members/records/member-representative';
import { PlayerPosition } from '@features/members/records/player-position';
import { MemberAccount } from '@features/payments/records/member-account';
import { MemberAccountTransaction } from '@features/payments/records/member-account-transaction';
import { Payment } from '@features/payments/records/payment';
import { TrainerRole } from '@features/teams/records/trainer-role';
import { PermissionedEntity } from '@session/records/permissioned-entity';
import { AttendanceType } from './attendance-type';
import { Event } from './event';
import { EventBonusType } from './event-bonus-type';
import { EventFeeType } from './event-fee-type';
import type { StatusIconData } from './status-icon-data';

/** One member at one event: the member's answer, the organisers' decision, and what comes of it. Null is undecided. */
export class EventAttendance extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.attendance;

  @Field('Number') id!: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') member_id!: number;
  @Field('Number') event_id?: number | null;
  /** The member's answer. */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Boolean') is_attending?: boolean | null;
  @Field('DateTime') confirmed_at?: Date | null;
  @Field('Number') confirmed_by_user_id?: number | null;
  @Field('Number') confirmed_by_representative_id?: number | null;
  /** At trainings only; chosen by the member or on the sheet. */
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') attendance_type_id?: number | null;
  /** The member's own words, such as an excuse. */
  @Field('String') attendance_note?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Boolean') has_attended?: boolean | null;
  /** The organisers' decision; null in a nomination means that the member isn't nominated. */
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Boolean') is_approved?: boolean | null;
  /** Empty until the staff has entered the attendance. */
  @Field('DateTime') stated_at?: Date | null;
  @Field('Number') stated_by_user_id?: number | null;
  /** The staff's words. */
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') note?: string | null;
  @Field('Array') payment_ids?: number[] | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Boolean') is_player?: boolean | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Boolean') is_organizer?: boolean | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') trainer_role_id?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') position_id?: number | null;
  @Field('Boolean') evaluated_attendance?: boolean | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('DateTime') updated_at?: Date | null;
  /** A voluntary contribution. */
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field(Money) extra_amount?: Money | null;
  @Field(MemberRepresentative) confirmed_by_representative?: MemberRepresentative | null;
  /** A substitute. */
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Boolean') is_alternate?: boolean | null;
  @FieldInCreateFormat(EventBonusType.none)
  @FieldInUpdateFormat()
  @Field('Number')
  bonus_type?: EventBonusType | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') bonus_amount?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Boolean') bonus_approved?: boolean | null;
  @Field('DateTime') bonus_stated_at?: Date | null;
  @Field('Number') bonus_stated_by_user_id?: number | null;
  @Field('Number') bonus_member_account_transaction_id?: number | null;
  @Field(MemberAccountTransaction) bonus_member_account_transaction?: MemberAccountTransaction | null;
  @Field('Number') final_bonus_amount?: number | null;
  @FieldInCreateFormat(EventFeeType.none) @FieldInUpdateFormat() @Field('Number') fee_type?: EventFeeType | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') fee_amount?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Boolean') fee_approved?: boolean | null;
  @Field('DateTime') fee_stated_at?: Date | null;
  @Field('Number') fee_stated_by_user_id?: number | null;
  @Field('Number') fee_member_account_transaction_id?: number | null;
  @Field(MemberAccountTransaction) fee_member_account_transaction?: MemberAccountTransaction | null;
  @FieldInCreateFormat(EventFeeType.none) @FieldInUpdateFormat() @Field('Number') reward_type?: EventFeeType | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') reward_amount?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Boolean') reward_approved?: boolean | null;
  @Field('DateTime') reward_stated_at?: Date | null;
  @Field('Number') reward_stated_by_user_id?: number | null;
  @Field('Number') reward_member_account_transaction_id?: number | null;
  @Field(MemberAccountTransaction) reward_member_account_transaction?: MemberAccountTransaction | null;
  @FieldInCreateFormat(null) @Field('Number') reward_member_account_id?: number | null;
  @Field(MemberAccount) reward_member_account?: MemberAccount | null;
  @Field('Number') final_reward_amount?: number | null;
  @Field(AttendanceType) attendance_type?: AttendanceType | null;
  @Field(() => Event) event?: Event | null;
  @Field(() => Member) member?: Member | null;
  @Field([() => Payment]) payments?: Payment[] | null;
  @Field(CovidInfectivity) covid_infectivity?: CovidInfectivity | null;
  @Field(TrainerRole) trainer_role?: TrainerRole | null;
  @Field(PlayerPosition) position?: PlayerPosition | null;

  get isAttendingAlternate(): boolean {
    return !!this.is_attending && !!this.is_alternate;
  }

  get hasBonusEnabled(): boolean {
    return !!this.bonus_type;
  }

  get hasFeeEnabled(): boolean {
    return this.fee_type !== EventFeeType.none;
  }

  get hasRewardEnabled(): boolean {
    return this.reward_type !== EventFeeType.none;
  }

  get bonusStatusIconData(): StatusIconData | undefined {
    return this.hasBonusEnabled ? statusIcon(this.bonus_stated_at, this.bonus_approved, BONUS_TEXTS) : undefined;
  }

  get feeStatusIconData(): StatusIconData | undefined {
    return this.hasFeeEnabled ? statusIcon(this.fee_stated_at, this.fee_approved, FEE_TEXTS) : undefined;
  }

  get rewardStatusIconData(): StatusIconData | undefined {
    return this.hasRewardEnabled ? statusIcon(this.reward_stated_at, this.reward_approved, REWARD_TEXTS) : undefined;
  }

  get attendanceStateColor(): string {
    return stateColor(this);
  }

  get canBeDeleted(): boolean {
    return this.attendanceStateColor !== StatusColor.success;
  }
}

interface StatusTexts {
  pending: string;
  approved: string;
  rejected: string;
}

const BONUS_TEXTS: StatusTexts = {
  pending: 'modules.events/presence.labels.bonus_pending.val',
  approved: 'modules.events/presence.labels.money_account_credited.val',
  rejected: 'modules.events/presence.labels.allowance_rejected.val',
};

const REWARD_TEXTS: StatusTexts = { ...BONUS_TEXTS, pending: 'modules.events/presence.labels.reward_pending.val' };

const FEE_TEXTS: StatusTexts = {
  pending: 'modules.events/presence.labels.fee_pending.val',
  approved: 'modules.events/presence.labels.fee_charged.val',
  rejected: 'modules.events/presence.labels.fee_cancelled.val',
};

function statusIcon(
  statedAt: Date | null | undefined,
  isApproved: boolean | null | undefined,
  texts: StatusTexts,
): StatusIconData {
  if (!statedAt) return { icon: 'time-clock-circle', color: 'warning', tooltip: texts.pending };
  return isApproved
    ? { icon: 'check-circle-1', color: 'success', tooltip: texts.approved }
    : { icon: 'remove-circle', color: 'danger', tooltip: texts.rejected };
}

function stateColor(attendance: EventAttendance): string {
  const { event, is_approved, is_attending } = attendance;
  if (!event) return StatusColor.default;
  if (attendance.hasRewardEnabled) {
    if (!attendance.reward_stated_at) return StatusColor.warning;
    return attendance.reward_approved ? StatusColor.success : StatusColor.error;
  }
  if (event.isNomination) return is_approved === false ? StatusColor.error : colorOf(is_attending);
  if (event.isOrganizing || event.isApplication) return colorOf(is_approved);
  return event.isSimpleEvent ? colorOf(is_attending) : StatusColor.default;
}

function colorOf(decision: boolean | null | undefined): string {
  if (decision === true) return StatusColor.success;
  return decision === false ? StatusColor.error : StatusColor.default;
}
