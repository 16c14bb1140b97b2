import { collection } from '../core/collection.ts';
import { timeOnDay } from '../core/dates.ts';
import { payments } from './payments.ts';

/** Money that has come: by bank, in cash or by card. */
export interface Transaction {
  payment_method: 'bank_transaction' | 'cash' | 'payment_service';
  counter_party_bank_account_number: string | null;
  counter_party_bank_account_name: string | null;
  payment_identifier: string | null;
}

/** What pays a payment, or a part of it: such money, or a booking of a member account. */
export interface PaymentTransaction {
  id: number;
  payment_id: number;
  amount: number;
  created_at: string;
  transaction_id: number | null;
  transaction: Transaction | null;
  source_member_account_transaction_id: number | null;
  source_member_account_id: number | null;
}

export const byBank = (identifier: string | null): Transaction => ({
  payment_method: 'bank_transaction',
  counter_party_bank_account_number: '20-31-06 70881234',
  counter_party_bank_account_name: 'B Turner',
  payment_identifier: identifier,
});
const inCash: Transaction = {
  payment_method: 'cash',
  counter_party_bank_account_number: null,
  counter_party_bank_account_name: null,
  payment_identifier: null,
};
export const byCard: Transaction = { ...inCash, payment_method: 'payment_service' };

const PAID_IN_TWO_TRANSFERS = 133;

/** Whatever has been paid at the start was paid by somebody. */
export const paymentTransactions = collection<PaymentTransaction>('payment-transactions', ({ records }) =>
  records(payments)
    .all()
    .filter(({ paid_amount }) => paid_amount > 0)
    .flatMap((payment) => {
      const { id, paid_amount, money_account_id, payment_identifier, paid_at } = payment;
      const parts = id === PAID_IN_TWO_TRANSFERS ? [paid_amount - 40, 40] : [paid_amount];
      return parts.map((amount, index) => ({
        id: id * 10 + index,
        payment_id: id,
        amount,
        created_at: paid_at ? `${paid_at} 1${index}:20:00` : timeOnDay(-12, '18:05'),
        transaction_id: id * 10 + index,
        transaction: money_account_id === 2 ? inCash : byBank(payment_identifier),
        source_member_account_transaction_id: null,
        source_member_account_id: null,
      }));
    }),
);
