import { collection } from '../core/collection.ts';
import { dayFromToday, timeOnDay } from '../core/dates.ts';
import { toCents } from '../core/money.ts';

export interface Installment {
  amount: number;
  due_date: string;
}

export interface Payment {
  id: number;
  member_id: number | null;
  money_account_id: number;
  name: string;
  /** After discounts. */
  amount: number;
  original_amount: number;
  discount_amount: number;
  paid_amount: number;
  currency_id: string;
  maturity_at: string | null;
  paid_at: string | null;
  cancelled_at: string | null;
  payment_identifier: string | null;
  payment_schedule: { id: number; schedule: Installment[] } | null;
  discounts: { amount: number; percentage: number | null; label: string }[];
  /** The member account that it tops up. */
  member_account_id: number | null;
  can_use_payment_service: boolean;
  can_use_member_account: boolean;
  confirmation_export_allowed: boolean;
  /** Why it can't be paid in the app right now. */
  pay_refusal?: string;
  [field: string]: unknown;
}

/** Days until it is due; for paid ones the days since they were paid. */
type Row = [
  id: number,
  member: number,
  name: string,
  amount: number,
  due: number,
  paidDaysAgo?: number,
  more?: Partial<Payment>,
];

const CASH: Partial<Payment> = { money_account_id: 2, can_use_payment_service: false };

export const installments = (id: number, amounts: number[], firstDue: number): Payment['payment_schedule'] => ({
  id,
  schedule: amounts.map((amount, index) => ({ amount, due_date: dayFromToday(firstDue + index * 30) })),
});

/** Made anew for each gateway: their days lie around today. */
const PAYMENTS: Record<number, () => Row[]> = {
  12: () => [
    [
      51,
      71,
      'Membership, spring term',
      85,
      9,
      undefined,
      {
        description: '<p>One training a week and all home matches. <b>Kit isn’t included.</b></p>',
        payment_schedule: installments(1, [35, 25, 25], 9),
        can_use_member_account: true,
      },
    ],
    [52, 71, 'Club shirt', 32, -3, undefined, CASH],
    [53, 71, 'Summer camp deposit', 60, 24, undefined, { pay_refusal: 'The camp isn’t confirmed yet.' }],
    [54, 71, 'Membership, autumn term', 85, -110, 112],
    [55, 72, 'Membership, spring term', 70, 9, undefined, { payment_group_id: 1 }],
    [56, 72, 'Tournament fee', 12, 0],
    [57, 72, 'Membership, autumn term', 70, -110, 108],
    [62, 72, 'Easter tournament in Dublin', 148.5, 31, undefined, { currency_id: 'EUR', money_account_id: 3 }],
    [
      63,
      72,
      'Spring cup in Prague',
      1250,
      45,
      undefined,
      { currency_id: 'CZK', money_account_id: 4, specific_symbol: '2027', constant_symbol: '0308' },
    ],
    [58, 81, 'Membership, spring term', 120, 9, undefined, { paid_amount: 60, can_use_member_account: true }],
    [59, 81, 'Away trip, coach', 18.5, -6],
    [60, 81, 'Membership, autumn term', 120, -110, 115],
    [61, 101, 'Membership', 40, -40, 41],
    ...bobsHistory(),
  ],
  34: () => [
    [55, 91, 'Membership, this season', 140, 12],
    [56, 91, 'Race licence', 17, 30],
    [57, 91, 'Spikes, group order', 64.9, -20, 22],
  ],
};

const HABITS: [name: string, amount: number][] = [
  ['Away trip, coach', 18.5],
  ['Referee fees', 6],
  ['Team dinner', 24],
  ['Indoor pitch', 9.4],
  ['Match balls, his share', 4.75],
];

/** Two seasons of a player who pays in time, most of the time. */
function bobsHistory(): Row[] {
  const many = Array.from({ length: 27 }, (_, index): Row => {
    const [name, amount] = HABITS[index % HABITS.length];
    const daysAgo = 125 + index * 21;
    return [101 + index, 81, name, amount, 7 - daysAgo, daysAgo, index % 4 === 1 ? CASH : {}];
  });
  return [
    ...many,
    [
      131,
      81,
      'Membership, last season',
      216,
      -480,
      490,
      {
        original_amount: 240,
        discount_amount: 24,
        discounts: [{ amount: 24, percentage: 10, label: 'Brothers and sisters' }],
      },
    ],
    [132, 81, 'Summer camp', 180, -200, undefined, { cancelled_at: dayFromToday(-190) }],
    [133, 81, 'Kit, home and away', 95, -300, 305],
  ];
}

export const payments = collection<Payment>('payments', ({ club }) =>
  PAYMENTS[club.id]().map(([id, member_id, name, amount, due, paidDaysAgo, more]) => ({
    ...newPayment(club.id, { id, member_id, name, amount }),
    paid_amount: paidDaysAgo === undefined ? 0 : amount,
    maturity_at: dayFromToday(due),
    paid_at: paidDaysAgo === undefined ? null : dayFromToday(-paidDaysAgo),
    created_at: timeOnDay(due - 30, '09:00'),
    ...more,
  })),
);

/** What every payment has from the start. */
export const newPayment = (clubId: number, known: Pick<Payment, 'id' | 'member_id' | 'name' | 'amount'>): Payment => ({
  money_account_id: 1,
  description: null,
  specific_symbol: null,
  constant_symbol: null,
  original_amount: known.amount,
  discount_amount: 0,
  paid_amount: 0,
  maturity_at: dayFromToday(14),
  paid_at: null,
  payment_identifier: `${clubId}${String(known.id).padStart(6, '0')}`,
  currency_id: 'GBP',
  cancelled_at: null,
  uncollectible_at: null,
  deleted_at: null,
  maturity_type: 0,
  payment_group_id: null,
  payment_schedule: null,
  discounts: [],
  payment_tags: [],
  member_account_id: null,
  can_use_payment_service: true,
  can_use_member_account: false,
  confirmation_export_allowed: true,
  ...known,
});

/** A cancelled payment is neither paid nor unpaid. */
export const isUnpaid = ({ paid_at, cancelled_at }: Payment): boolean => !paid_at && !cancelled_at;

export const remaining = ({ amount, paid_amount }: Payment): number => toCents(amount - paid_amount);

/** The first installment that isn't covered, and what is missing of it. Discounts cover the first ones. */
export function nextInstallment({ payment_schedule, paid_amount, discount_amount }: Payment): Installment | null {
  let covered = toCents(paid_amount + discount_amount);
  for (const { amount, due_date } of payment_schedule?.schedule ?? []) {
    if (covered < amount) return { amount: toCents(amount - covered), due_date };
    covered = toCents(covered - amount);
  }
  return null;
}
