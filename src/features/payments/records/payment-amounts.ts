/** What is still to be paid follows from these. */
export interface PaymentAmounts {
  amount?: number | null;
  paid_amount?: number | null;
  paid_at?: Date | null;
  next_scheduled_amount?: { value?: number | null } | null;
}

/** Sums of decimal numbers are off by a hair: 0.3 - 0.1 is 0.19999999999999998. */
export const toCents = (amount: number): number => Math.round(amount * 100) / 100;

export function remainingAmountOf({ amount, paid_amount }: PaymentAmounts): number {
  return toCents((amount ?? 0) - (paid_amount ?? 0));
}

/** Less can't be paid by card. */
export const SMALLEST_CARD_PAYMENT = 1;

/** What is to be paid next: the coming installment when there is one, else all that remains. */
export function amountToPay(payment: PaymentAmounts): number {
  return payment.next_scheduled_amount?.value ?? remainingAmountOf(payment);
}
