import { toCents } from '../records/payment-amounts';

export interface CoveredPayment {
  amount?: number | null;
  original_amount?: number | null;
  paid_amount?: number | null;
  discount_amount?: number | null;
  payment_schedule?: { schedule?: readonly { amount?: { value?: number | null } | null }[] | null } | null;
}

export interface PaymentCoverage {
  /** Whole percent, rounded down. */
  paidPercentage: number;
  /** How far each installment is covered, in percent; a single part without a plan. */
  paymentScheduleProportion: number[];
  /** The widths of these parts as columns of a grid; empty without a plan. */
  paymentColumnsRatio: string;
}

/** What has been paid, discounts included. It fills the installments from the first one on. */
export function paymentCoverage(payment: CoveredPayment): PaymentCoverage {
  const [amount, original, paid, discount] = [
    payment.amount,
    payment.original_amount,
    payment.paid_amount,
    payment.discount_amount,
  ].map((value) => value ?? 0);
  const covered = toCents(paid + discount);
  const paidPercentage = amount ? percentOf(covered, original) : 0;
  const installments = payment.payment_schedule?.schedule?.map((one) => one.amount?.value ?? 0) ?? [];
  if (!installments.length) {
    return { paidPercentage, paymentScheduleProportion: [paidPercentage], paymentColumnsRatio: '' };
  }

  const total = toCents(amount + discount);
  let left = covered;
  const paymentScheduleProportion = installments.map((installment) => {
    const proportion = percentOf(left, installment);
    left = Math.max(0, toCents(left - installment));
    return proportion;
  });
  const paymentColumnsRatio = installments.map((installment) => `${total ? installment / total : 1}fr`).join(' ');
  return { paidPercentage, paymentScheduleProportion, paymentColumnsRatio };
}

/** By which a division of decimals may fall short of a whole number. */
const SLIP = 1e-9;

/** Of nothing, everything is covered. */
function percentOf(part: number, whole: number): number {
  return whole > 0 ? Math.min(100, Math.floor((100 * part) / whole + SLIP)) : 100;
}
