import { collection } from '../core/collection.ts';
import { timeOnDay } from '../core/dates.ts';
import { toCents } from '../core/money.ts';
import { events } from './events.ts';

export const VISIBILITY = { never: 0, always: 1, whenHasTransaction: 2 } as const;

/** An account that the club keeps for its members, in money or in points. */
export interface MemberAccount {
  id: number;
  name: string;
  description: string | null;
  /** Null counts points. */
  currency: string | null;
  visibility_type: number;
  can_pay_payments: boolean;
  is_top_up_allowed: boolean;
  send_transaction_notifications: boolean;
  [field: string]: unknown;
}

const INCOME = 0;
const OUTCOME = 1;

export interface MemberAccountTransaction {
  id: number;
  name: string;
  type: typeof INCOME | typeof OUTCOME;
  amount: number;
  member_account_id: number;
  member_id: number;
  created_at: string;
  cancelled_at: string | null;
  payment_transaction_id: number | null;
  event_id: number | null;
  [field: string]: unknown;
}

export const memberAccounts = collection<MemberAccount>('member-accounts', ({ club }) => {
  if (club.id !== 12) return [];
  const account = (id: number, name: string, description: string, more: Partial<MemberAccount>): MemberAccount => ({
    id,
    name,
    description,
    currency: 'GBP',
    money_account_id: 1,
    visibility_type: VISIBILITY.always,
    can_pay_payments: false,
    is_top_up_allowed: false,
    send_transaction_notifications: true,
    created_at: timeOnDay(-500, '09:00'),
    updated_at: timeOnDay(-40, '09:00'),
    deleted_at: null,
    team_group_ids: [],
    internal_note: null,
    ...more,
  });
  return [
    account(1, 'Camp savings', 'Put something aside for the summer camp. What is left over pays any other bill.', {
      can_pay_payments: true,
      is_top_up_allowed: true,
    }),
    account(2, 'Fair play points', 'Collected by helping, by being on time and by shaking hands.', {
      currency: null,
      money_account_id: null,
    }),
    account(3, 'Fines', 'Late again? It all goes into the team’s ice cream fund.', {
      visibility_type: VISIBILITY.whenHasTransaction,
      send_transaction_notifications: false,
    }),
  ];
});

type Booking = [name: string, amount: number, daysAgo: number, more?: Partial<MemberAccountTransaction>];

const savings = (): Booking[] => [
  ['Top-up', 20, 240],
  ['Cake sale at the summer party', 7.5, 214],
  ['Top-up', 20, 180],
  ['Sponsored run', 12.5, 151],
  ['Camp, second rate', -30, 139],
  ['Top-up', 15, 95],
  ['Waste paper collection', 4, 71],
  ['Booked by mistake', 50, 60, { cancelled_at: timeOnDay(-59, '08:10') }],
  ['Winter camp, first rate', -25, 44],
  ['Top-up', 15, 30],
  ['Christmas market', 9, 12],
  ['Socks', -3, 5],
];

const POINTS: Booking[] = [
  ['On time for every training in September', 10, 92],
  ['Helped with the little ones', 5, 77],
  ['Carried the goals', 2, 61],
  ['Lost a club ball', -3, 58],
  ['On time for every training in October', 10, 61],
  ['Team cup', -15, 40],
  ['Fair play at the match', 5, 33],
  ['On time for every training in November', 10, 31],
  ['Christmas party: set up the tables', 4, 15],
  ['Club cap', -20, 10],
  ['Thank-you card for the groundsman', 3, 6],
  ['Helped in the shop', 1, 2],
];

const FINES: Booking[] = [
  ['Late for training', -1, 55],
  ['Paid in cash', 1, 50],
  ['Forgot the shin pads', -2, 34],
  ['Phone in the team talk', -3, 20],
  ['Late for training', -1, 8],
];

/** Who has what: account, member, what it comes to with the row that adds the rest. */
const balances = (): [account: number, member: number, bookings: Booking[], balance: number][] => [
  [1, 71, savings(), 45],
  [2, 71, POINTS, 12],
  [3, 71, FINES, -6],
  [2, 72, POINTS.slice(6), 1],
  [1, 81, savings(), 50],
  [2, 81, POINTS, 40],
];

export const memberAccountTransactions = collection<MemberAccountTransaction>(
  'member-account-transactions',
  ({ club, records }) => {
    if (club.id !== 12) return [];
    const trainings = records(events).all().slice(0, 2);
    return balances().flatMap(([accountId, member, bookings, balance], set) => {
      const sum = bookings.reduce((total, [, amount, , more]) => total + (more?.cancelled_at ? 0 : amount), 0);
      const opening: Booking = ['Brought forward from last season', toCents(balance - sum), 300];
      return [...(opening[1] ? [opening] : []), ...bookings].map(
        ([name, amount, daysAgo, more], index): MemberAccountTransaction => ({
          id: (set + 1) * 100 + index,
          name,
          type: amount < 0 ? OUTCOME : INCOME,
          amount: Math.abs(amount),
          member_account_id: accountId,
          member_id: member,
          created_at: timeOnDay(-daysAgo, '17:45'),
          updated_at: timeOnDay(-daysAgo, '17:45'),
          cancelled_at: null,
          payment_transaction_id: null,
          event_id: /training|match/.test(name) && index > 6 ? (trainings[index % 2]?.id ?? null) : null,
          ...more,
        }),
      );
    });
  },
);

export const signed = ({ type, amount, cancelled_at }: MemberAccountTransaction): number => {
  if (cancelled_at) return 0;
  return type === INCOME ? amount : -amount;
};
