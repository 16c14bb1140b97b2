import { created } from '../core/answer.ts';
import type { Context } from '../core/context.ts';
import { now } from '../core/dates.ts';
import { type View, listed, shown } from '../core/lists.ts';
import { money, toCents, valueWithText } from '../core/money.ts';
import { needs } from '../core/permissions.ts';
import { Refusal, invalid } from '../core/refusal.ts';
import type { RouteTable } from '../core/routes.ts';
import { events } from '../data/events.ts';
import {
  type MemberAccount,
  type MemberAccountTransaction,
  VISIBILITY,
  memberAccountTransactions,
  memberAccounts,
  signed,
} from '../data/member-accounts.ts';
import { paymentTransactions } from '../data/payment-transactions.ts';
import { isUnpaid, newPayment, payments, remaining } from '../data/payments.ts';
import { dateText } from '../core/dates.ts';

type Books = Pick<Context, 'records'>;

const bookingsOf = ({ records }: Books, accountId: number, memberId: number): MemberAccountTransaction[] =>
  records(memberAccountTransactions)
    .all()
    .filter((one) => one.member_account_id === accountId && one.member_id === memberId);

const sumOf = (bookings: readonly MemberAccountTransaction[]): number =>
  toCents(bookings.reduce((sum, booking) => sum + signed(booking), 0));

export const balanceOf = (books: Books, accountId: number, memberId: number): number =>
  sumOf(bookingsOf(books, accountId, memberId));

/** Moves a member's balance; a negative amount takes from it. */
export const book = (
  { records }: Books,
  { amount, ...booking }: Pick<MemberAccountTransaction, 'name' | 'amount' | 'member_account_id' | 'member_id'>,
): MemberAccountTransaction =>
  records(memberAccountTransactions).add({
    type: amount < 0 ? 1 : 0,
    amount: Math.abs(amount),
    created_at: now(),
    updated_at: now(),
    cancelled_at: null,
    payment_transaction_id: null,
    event_id: null,
    ...booking,
  });

const isAccessible = ({ id, visibility_type }: MemberAccount, context: Context): boolean =>
  visibility_type === VISIBILITY.always ||
  (visibility_type === VISIBILITY.whenHasTransaction && bookingsOf(context, id, context.member.id).length > 0);

const unsettledOf = ({ records, member }: Context, accountId: number) =>
  records(payments)
    .all()
    .filter((one) => one.member_account_id === accountId && one.member_id === member.id)
    .filter(isUnpaid);

export const memberAccountView: View<MemberAccount> = {
  filters: { my_accessible: (account, value, context) => isAccessible(account, context) === !!value },
  relations: {
    payments_summary: ({ id, currency }, context) => {
      const own = unsettledOf(context, id);
      const sum = own.reduce((total, payment) => total + remaining(payment), 0);
      const today = dateText(new Date());
      return {
        id: own.map((payment) => payment.id),
        sum: money(sum, currency ?? 'GBP', context.language),
        count: own.length,
        after_maturity: own.filter(({ maturity_at }) => maturity_at && maturity_at < today).length,
      };
    },
  },
  permissions: () => ({ access: true, read: true }),
};

const transactionView: View<MemberAccountTransaction> = {
  always: ({ amount, member_account_id, event_id }, { records, language }) => {
    const currency = records(memberAccounts).get(member_account_id)?.currency ?? null;
    return { amount: valueWithText(amount, currency, language), event_id: undefined, has_event: !!event_id };
  },
  relations: {
    payment_transaction: ({ payment_transaction_id }, { records }) =>
      records(paymentTransactions).get(payment_transaction_id) ?? null,
    event: ({ event_id }, { records }) => records(events).get(event_id) ?? null,
  },
  permissions: () => ({ read: true }),
};

const MINIMUM = 1;

export const routes: RouteTable = {
  'GET member-accounts': needs('member_accounts', 'access', (context) => {
    const visible = context.records(memberAccounts).all();
    return listed(
      context,
      visible.filter(({ visibility_type }) => visibility_type !== VISIBILITY.never),
      memberAccountView,
    );
  }),

  'GET analytics/member-accounts': needs('member_accounts', 'access', (context) => {
    const { records, search, user, member, language } = context;
    const memberId = Number(search.get('member_id') ?? member.id);
    if (!user.member_ids.includes(memberId) && !user.is_admin) throw new Refusal('Unauthorized');
    const accounts = records(memberAccounts).all();
    return {
      data: accounts
        .filter(({ id }) => !search.get('member_account_id') || String(id) === search.get('member_account_id'))
        .map(({ id, currency }) => {
          const bookings = bookingsOf(context, id, memberId);
          return {
            id,
            state: valueWithText(sumOf(bookings), currency, language),
            transactions_count: bookings.length,
            last_transaction_at:
              bookings
                .map(({ created_at }) => created_at)
                .sort()
                .at(-1) ?? null,
          };
        }),
    };
  }),

  'GET member-account-transactions': needs('member_accounts', 'access', (context) => {
    const own = context
      .records(memberAccountTransactions)
      .all()
      .filter(({ member_id }) => member_id === context.member.id);
    return listed(context, own, transactionView);
  }),

  /** The account grows once the new payment is paid. */
  'POST member-accounts/{id}/payments': needs('member_accounts', 'access', (context) => {
    const { club, records, user, live } = context;
    const account = context.record(memberAccounts, context.params.id);
    const { member_id, ...body } = context.filled('amount', 'member_id');
    const amount = Number(body['amount']);
    if (!user.member_ids.includes(Number(member_id))) throw new Refusal('Unauthorized');
    if (!account.is_top_up_allowed) throw new Refusal('ConditionsNotMet');
    if (!(amount >= MINIMUM)) throw invalid({ amount: `At least ${MINIMUM}.` });
    const id =
      1 +
      Math.max(
        ...records(payments)
          .all()
          .map((payment) => payment.id),
      );
    const payment = records(payments).add({
      ...newPayment(club.id, { id, member_id: Number(member_id), name: `Top-up: ${account.name}`, amount }),
      member_account_id: account.id,
      created_at: now(),
    });
    live.send(`club.${club.id}.member.${payment.member_id}`, 'new.payment', { id });
    return created(shown(context, payment));
  }),
};
