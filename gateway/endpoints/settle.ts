import type { Context } from '../core/context.ts';
import { dayFromToday, now } from '../core/dates.ts';
import { toCents } from '../core/money.ts';
import type { MemberAccountTransaction } from '../data/member-accounts.ts';
import { memberAccountTransactions } from '../data/member-accounts.ts';
import { type PaymentTransaction, type Transaction, paymentTransactions } from '../data/payment-transactions.ts';
import { type Payment, payments } from '../data/payments.ts';
import { book } from './member-accounts.ts';

export interface Money {
  amount: number;
  /** Money from outside. */
  transaction?: Transaction;
  /** Or what was taken from a member account. */
  booking?: MemberAccountTransaction;
}

type Books = Pick<Context, 'club' | 'records' | 'live'>;

/** Books money on a payment. Once it is paid, a top-up arrives in its account. */
export function settle(
  { club, records, live }: Books,
  payment: Payment,
  { amount, transaction, booking }: Money,
): PaymentTransaction {
  const added = records(paymentTransactions).add({
    payment_id: payment.id,
    amount,
    created_at: now(),
    transaction_id: null,
    transaction: transaction ?? null,
    source_member_account_transaction_id: booking?.id ?? null,
    source_member_account_id: booking?.member_account_id ?? null,
  });
  if (transaction) records(paymentTransactions).put(added.id, { transaction_id: added.id });
  if (booking) records(memberAccountTransactions).put(booking.id, { payment_transaction_id: added.id });

  const paid_amount = toCents(payment.paid_amount + amount);
  const isPaid = paid_amount >= payment.amount;
  records(payments).put(payment.id, { paid_amount, ...(isPaid && { paid_at: dayFromToday(0) }) });
  if (isPaid && payment.member_id) {
    live.send(`club.${club.id}.member.${payment.member_id}`, 'old.payment', { id: payment.id });
    const { member_account_id, member_id, name } = payment;
    if (member_account_id) book({ records }, { name, amount: payment.amount, member_account_id, member_id });
  }
  return records(paymentTransactions).get(added.id) as PaymentTransaction;
}
