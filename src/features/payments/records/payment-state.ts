import { differenceInCalendarDays } from 'date-fns/differenceInCalendarDays';

/** What a payment's state follows from. */
export interface PaymentDates {
  maturity_at?: Date | null;
  paid_at?: Date | null;
  cancelled_at?: Date | null;
}

export type PaymentState = 'cancelled' | 'paid' | 'overdue' | 'due';

export function paymentStateOf(payment: PaymentDates, now: Date): PaymentState {
  if (payment.cancelled_at) return 'cancelled';
  if (payment.paid_at) return 'paid';
  return isOverdue(payment, now) ? 'overdue' : 'due';
}

/** A payment is in time until the midnight that ends its due day. */
export function isOverdue({ maturity_at, paid_at }: PaymentDates, now: Date): boolean {
  return !paid_at && (daysUntilDue({ maturity_at }, now) ?? 0) < 0;
}

/** Days of the calendar, whatever the hour; below 0 when it is overdue, null without a due date. */
export function daysUntilDue({ maturity_at }: PaymentDates, now: Date): number | null {
  const days = maturity_at ? differenceInCalendarDays(maturity_at, now) : Number.NaN;
  return Number.isNaN(days) ? null : days;
}
