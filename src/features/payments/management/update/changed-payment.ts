import { isJsonEqual } from '../../records/is-json-equal';
import { Payment } from '../../records/payment';
import type { PaymentSchedule } from '../../records/payment-schedule';

export interface EnteredPayment extends Partial<Omit<Payment, 'payment_schedule'>> {
  payment_schedule: PaymentSchedule | null;
  is_uncollectible: boolean;
}

/** What is to be saved. An empty field whose value never came along says nothing, and is left out. */
export function changedPayment(payment: Payment, entered: EnteredPayment): Payment {
  const { payment_schedule: schedule, is_uncollectible: isUncollectible, ...values } = entered;
  const known = Object.entries(values).filter(
    ([field, value]) => value !== null || payment[field as keyof Payment] !== undefined,
  );
  const changes = Object.assign(new Payment({ id: payment.id }), Object.fromEntries(known));
  changes.uncollectible_at = isUncollectible ? (payment.uncollectible_at ?? new Date()) : null;

  const { payment_schedule_id: scheduleId, payment_schedule: before } = payment;
  const isSameSchedule = schedule === (before ?? null) || isJsonEqual(schedule?.schedule, before?.schedule);
  if (scheduleId && isSameSchedule) changes.payment_schedule_id = scheduleId;
  else Object.assign(changes, { payment_schedule: schedule, sync_payment_schedule: false });
  return changes;
}
