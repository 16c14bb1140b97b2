import { collection } from '../core/collection.ts';
import { dayFromToday, timeOnDay } from '../core/dates.ts';

export interface Payment {
  id: number;
  member_id: number;
  name: string;
  amount: number;
  paid_amount: number;
  maturity_at: string;
  paid_at: string | null;
  /** Why it can't be paid in the app right now. */
  pay_refusal?: string;
  [field: string]: unknown;
}

/** Days until it is due; for paid ones the days since they were paid. */
type Row = [id: number, member: number, name: string, amount: number, due: number, paidDaysAgo?: number, more?: object];

const PAYMENTS: Record<number, Row[]> = {
  12: [
    [51, 71, 'Membership, spring term', 85, 9],
    [52, 71, 'Club shirt', 32, -3],
    [53, 71, 'Summer camp deposit', 60, 24, undefined, { pay_refusal: 'The camp isn’t confirmed yet.' }],
    [54, 71, 'Membership, autumn term', 85, -110, 112],
    [55, 72, 'Membership, spring term', 70, 9],
    [56, 72, 'Tournament fee', 12, 3],
    [57, 72, 'Membership, autumn term', 70, -110, 108],
    [58, 81, 'Membership, spring term', 120, 9, undefined, { paid_amount: 60 }],
    [59, 81, 'Away trip, coach', 18.5, -6],
    [60, 81, 'Membership, autumn term', 120, -110, 115],
    [61, 101, 'Membership', 40, -40, 41],
  ],
  34: [
    [55, 91, 'Membership, this season', 140, 12],
    [56, 91, 'Race licence', 17, 30],
    [57, 91, 'Spikes, group order', 64.9, -20, 22],
  ],
};

export const payments = collection<Payment>('payments', ({ club }) =>
  PAYMENTS[club.id].map(([id, member_id, name, amount, due, paidDaysAgo, more]) => ({
    id,
    member_id,
    money_account_id: 1,
    name,
    description: null,
    specific_symbol: null,
    constant_symbol: null,
    original_amount: amount,
    discount_amount: 0,
    amount,
    paid_amount: paidDaysAgo === undefined ? 0 : amount,
    maturity_at: dayFromToday(due),
    paid_at: paidDaysAgo === undefined ? null : dayFromToday(-paidDaysAgo),
    payment_identifier: `${club.id}${String(id).padStart(6, '0')}`,
    currency_id: 'GBP',
    cancelled_at: null,
    uncollectible_at: null,
    created_at: timeOnDay(due - 30, '09:00'),
    deleted_at: null,
    maturity_type: 0,
    can_use_payment_service: true,
    can_use_member_account: false,
    confirmation_export_allowed: true,
    billing_data: {
      name: club['official_name'],
      bank_name: 'Thames Mutual',
      iban: 'GB33BUKB20201555555555',
      bic: 'BUKBGB22',
      account_number: '55555555',
    },
    payment_tags: [],
    discounts: [],
    ...more,
  })),
);
