import { noContent } from '../core/answer.ts';
import type { Context } from '../core/context.ts';
import { crud } from '../core/crud.ts';
import { timeOnDay } from '../core/dates.ts';
import { type View, listed, shown } from '../core/lists.ts';
import { toCents } from '../core/money.ts';
import { needs } from '../core/permissions.ts';
import { Refusal, invalid } from '../core/refusal.ts';
import type { RouteTable } from '../core/routes.ts';
import { collection } from '../core/collection.ts';
import { memberAccounts } from '../data/member-accounts.ts';
import { moneyAccounts } from '../data/money-accounts.ts';
import { paymentTransactions } from '../data/payment-transactions.ts';
import { type Payment, installments, newPayment, payments } from '../data/payments.ts';
import { memberAccountView } from './member-accounts.ts';
import { paymentView, scheduleOf } from './payments.ts';

const vatDefinitions = collection('vat-definitions', () =>
  [
    ['Standard', 20],
    ['Reduced', 5],
    ['Zero', 0],
  ].map(([name, percentage], index) => ({ id: index + 1, country_id: 'gb', name, percentage, is_active: true })),
);

const paymentTags = collection('payment-tags', () =>
  ['Membership', 'Camp', 'Kit', 'Travel'].map((name, index) => ({
    id: index + 1,
    name,
    color: ['#0E7490', '#17A14E', '#7A4AC0', '#EA9000'][index],
    specific_symbol: null,
    type: 'custom',
  })),
);

interface PaymentGroup {
  id: number;
  currency_id: string;
  payment_schedule: Payment['payment_schedule'];
  [field: string]: unknown;
}

export const paymentGroups = collection<PaymentGroup>('payment-groups', () =>
  [
    { name: 'Membership, spring term', amount: 85, payment_schedule: installments(901, [35, 25, 25], 9) },
    { name: 'Summer camp deposit', amount: 60, payment_schedule: null },
  ].map((group, index) => ({
    id: index + 1,
    currency_id: 'GBP',
    money_account_id: 1,
    created_at: timeOnDay(index - 40, '09:00'),
    payment_schedule_id: group.payment_schedule?.id ?? null,
    is_active: true,
    ...group,
  })),
);

const managementView: View<Payment> = {
  ...paymentView,
  relations: {
    ...paymentView.relations,
    payment_group: ({ payment_group_id }, { records }) => records(paymentGroups).get(payment_group_id) ?? null,
  },
  permissions: () => ({ write: true }),
};

/** Payments as the club's staff look after them. */
export const routes: RouteTable = {
  ...crud('management/payments', {
    ...managementView,
    collection: payments,
    module: 'payments',
    required: ['name'],
    defaults: ({ name, original_amount }, { club }) =>
      newPayment(club.id, { id: 0, member_id: null, name: String(name), amount: Number(original_amount) }),
  }),
  'PATCH management/payments/{id}': needs('payments', 'write', changePayment),
  ...crud('management/payment-groups', {
    relations: { payment_schedule: scheduleOf },
    collection: paymentGroups,
    module: 'payments',
    required: ['name', 'amount'],
  }),
  ...crud('management/payment-tags', { collection: paymentTags, module: 'payments', required: ['name'] }),
  ...crud('management/money-accounts', { collection: moneyAccounts, module: 'payments', required: ['name'] }),
  ...crud('management/payment-transactions', { collection: paymentTransactions, module: 'transactions' }),
  ...crud('management/member-accounts', {
    ...memberAccountView,
    collection: memberAccounts,
    module: 'member_accounts',
    required: ['name'],
  }),

  'GET management/transactions/{id}': needs('transactions', 'read', ({ params, records }) => {
    const paid = records(paymentTransactions)
      .all()
      .find(({ transaction_id }) => String(transaction_id) === params.id);
    const payment = records(payments).get(paid?.payment_id);
    if (!paid || !payment) throw new Refusal('NotFound');
    return { ...paid.transaction, id: paid.transaction_id, amount: paid.amount, currency: payment.currency_id };
  }),

  'GET money-accounts': (context) => listed(context, context.records(moneyAccounts).all()),
  'GET vat-definitions': needs('payments', 'read', (context) => listed(context, context.records(vatDefinitions).all())),
  'POST actions/models/payments/send_maturity_notification/{id}': needs('payments', 'write', (context) => {
    context.record(payments, context.params.id);
    return noContent();
  }),
};

/** A plan stays when only its id is sent; with a new one its parts add up to what is to be paid. */
function changePayment(context: Context) {
  const {
    id,
    payment_schedule: before,
    original_amount: oldAmount,
    discount_amount,
  } = context.record(payments, context.params.id);
  const { notify: _notify, payment_schedule_id: _scheduleId, sync_payment_schedule: _sync, ...changes } = context.body;
  const original_amount = Number(changes['original_amount'] ?? oldAmount);
  const schedule = changes['payment_schedule'] as
    Omit<NonNullable<Payment['payment_schedule']>, 'id'> | null | undefined;
  if (schedule && toCents(schedule.schedule.reduce((sum, { amount }) => sum + amount, 0)) !== original_amount) {
    throw invalid({ payment_schedule: 'The installments don’t add up.' });
  }
  const payment = context.records(payments).put(id, {
    ...changes,
    original_amount,
    amount: toCents(original_amount - discount_amount),
    payment_schedule: schedule === undefined ? before : schedule && { ...schedule, id: before?.id ?? 1000 + id },
  });
  return shown(context, payment, managementView);
}
