import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import type { IconName } from '@core/graphics/icon-name';
import type { AtomType } from '@core/values/atom-type';
import { Money } from '@core/values/money';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { Member } from '@features/members/records/member';
import { ManagementTeam } from '@features/teams/records/management-team';
import { PermissionedEntity } from '@session/records/permissioned-entity';
import { Discount } from './discount';
import { MoneyAccount } from './money-account';
import { amountToPay, remainingAmountOf } from './payment-amounts';
import { PaymentBillingData } from './payment-billing-data';
import { PaymentGroup } from './payment-group';
import { PaymentSchedule } from './payment-schedule';
import { type PaymentState, isOverdue, paymentStateOf } from './payment-state';
import { PaymentTag } from './payment-tag';

export interface StatusIcon {
  icon: IconName;
  color: AtomType;
}

const STATUS_LOOKS: Readonly<Record<PaymentState, StatusIcon>> = {
  cancelled: { icon: 'remove-circle', color: 'neutral' },
  paid: { icon: 'check-circle-1', color: 'success' },
  overdue: { icon: 'alert-circle', color: 'danger' },
  due: { icon: 'alert-circle', color: 'warning' },
};

/** What the club wants to be paid by a member, or by a payer who is none. */
export class Payment extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.payment;

  @Field('Number') id!: number;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') member_id?: number | null;
  /** The account that receives the payment. */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') money_account_id?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') name?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') description?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') specific_symbol?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') constant_symbol?: string | null;
  /** After discounts. */
  @Field('Number') amount?: number | null;
  /** Before discounts. */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') original_amount?: number | null;
  @Field('Number') paid_amount?: number | null;
  @Field('Number') discount_amount?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Date') maturity_at?: Date | null;
  @Field('Date') paid_at?: Date | null;
  /** The payment's reference, by which a transfer finds it. */
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') payment_identifier?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') corrected_payment_id?: number | null;
  @Field('String') currency_id?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Date') cancelled_at?: Date | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('Date') notified_at?: Date | null;
  @Field(PaymentBillingData) billing_data?: PaymentBillingData | null;
  @Field([Discount]) discounts?: Discount[] | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Date') uncollectible_at?: Date | null;
  /** 2 with an installment plan, 0 without one. */
  @FieldInUpdateFormat() @Field('Number') maturity_type?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') payment_group_id?: number | null;
  /** The main tag. */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') payment_tag_id?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Object') note?: unknown;
  /** A payer who is no member. */
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') payer_name?: string | null;
  /** Name and description are those of the payment group. */
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Boolean') sync_with_group?: boolean | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') payer_email?: string | null;
  @Field('Number') created_by_user_id?: number | null;
  @Field('DateTime') deleted_at?: Date | null;
  /** The payer is told about the change. */
  @FieldInUpdateFormat() @Field('Boolean') notify?: boolean | null;
  @FieldInCreateFormat([]) @FieldInUpdateFormat() @Field('Array') payment_tag_ids?: number[] | null;
  @Field('Number') default_team_id?: number | null;
  /** The member account that the payment tops up. */
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') member_account_id?: number | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') vat_definition_id?: number | null;
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') sync_payment_schedule?: boolean | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') payment_schedule_id?: number | null;
  @FieldInCreateFormat(null)
  @FieldInUpdateFormat()
  @Field(PaymentSchedule)
  payment_schedule?: PaymentSchedule | null;
  @Field('Boolean') is_constrained?: boolean | null;
  @Field(PaymentTag) payment_tag?: PaymentTag | null;
  @Field([PaymentTag]) payment_tags?: PaymentTag[] | null;
  @Field(MoneyAccount) money_account?: MoneyAccount | null;
  @Field(PaymentGroup) payment_group?: PaymentGroup | null;
  @Field(() => Member) member?: Member | null;
  /** Money transactions that pay it. */
  @Field('Number') transactions_count?: number | null;
  /** All that pays it, member accounts included. */
  @Field('Number') payment_transactions_count?: number | null;
  @Field(() => ManagementTeam) default_team?: ManagementTeam | null;
  @Field('String') purpose?: string | null;
  @Field('Boolean') can_use_payment_service?: boolean | null;
  @Field('DateTime') next_maturity_reminder_at?: Date | null;
  @Field(Money) next_scheduled_amount?: Money | null;
  @Field('Array') team_group_ids?: number[] | null;
  @Field('Boolean') confirmation_export_allowed?: boolean | null;
  @Field('Boolean') can_use_member_account?: boolean | null;
  /** The money account works with specific and constant symbols. */
  @Field('Boolean') supports_payment_symbols?: boolean | null;
  @Field('String') unpaid_qr_code_url?: string | null;

  get remainingAmount(): number {
    return remainingAmountOf(this);
  }

  get payer(): string | null {
    return this.payer_name || this.member?.full_name || null;
  }

  get isPaid(): boolean {
    return !!this.paid_at;
  }

  get isCancelled(): boolean {
    return !!this.cancelled_at;
  }

  get isUncollectible(): boolean {
    return !!this.uncollectible_at;
  }

  get isUnsettled(): boolean {
    return !this.isPaid && !this.isCancelled && !this.isUncollectible;
  }

  get isPartiallyPaid(): boolean {
    return (this.paid_amount ?? 0) > 0 && !this.isPaid;
  }

  get isUnpaidAfterMaturity(): boolean {
    return isOverdue(this, new Date());
  }

  get isDiscounted(): boolean {
    return !!this.discount_amount;
  }

  get isDiscountable(): boolean {
    return !this.isPaid && !this.isCancelled;
  }

  getDiscountabilityRelatedProperties(): Pick<Payment, 'paid_at' | 'cancelled_at'> {
    return { paid_at: this.paid_at, cancelled_at: this.cancelled_at };
  }

  /** One is enough. */
  get haveMultipleTransactions(): boolean {
    return (this.payment_transactions_count ?? 0) > 0;
  }

  get memberAccountTransactionsCount(): number {
    return Math.max(0, (this.payment_transactions_count ?? 0) - (this.transactions_count ?? 0));
  }

  get canHaveQrCode(): boolean {
    return !!this.money_account?.isBankAccount && !!this.money_account.bank_account_data;
  }

  /** A proof of payment, or the data for paying it. */
  get hasPaymentDocumentsAvailable(): boolean {
    const isAllowed = this.confirmation_export_allowed !== false && !this.isCancelled;
    return isAllowed && (this.isPaid || !!this.money_account?.isBankAccount);
  }

  get finalMaturityDate(): Date | null | undefined {
    return this.payment_schedule?.lastInstallmentDueDate ?? this.maturity_at;
  }

  get paymentScheduleInstallmentsCount(): number {
    return this.payment_schedule?.schedule?.length ?? 0;
  }

  get displayAmount(): number {
    return this.isPaid ? (this.amount ?? 0) : amountToPay(this);
  }

  get statusIconData(): StatusIcon {
    return STATUS_LOOKS[paymentStateOf(this, new Date())];
  }

  get statusTitleTranslationKey(): string {
    if (this.isPaid) return 'modules.payments/payment_detail.labels.paid.title';
    return this.isCancelled
      ? 'shared/payment_detail.labels.original_amount.title'
      : 'modules.payments/payment_detail.labels.to_pay.title';
  }
}
