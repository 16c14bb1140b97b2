import { noContent } from '../core/answer.ts';
import { crud } from '../core/crud.ts';
import { listed } from '../core/lists.ts';
import { needs } from '../core/permissions.ts';
import type { RouteTable } from '../core/routes.ts';
import { collection } from '../core/collection.ts';
import { memberAccounts } from '../data/member-accounts.ts';
import { moneyAccounts } from '../data/money-accounts.ts';
import { paymentTransactions } from '../data/payment-transactions.ts';
import { newPayment, payments } from '../data/payments.ts';
import { memberAccountView } from './member-accounts.ts';
import { paymentView } from './payments.ts';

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

const paymentGroups = collection('payment-groups', () =>
  [
    ['Membership, spring term', 85],
    ['Summer camp deposit', 60],
  ].map(([name, amount], index) => ({
    id: index + 1,
    name: String(name),
    amount: Number(amount),
    currency_id: 'GBP',
    money_account_id: 1,
    is_active: true,
  })),
);

/** Payments as the club's staff look after them. */
export const routes: RouteTable = {
  ...crud('management/payments', {
    ...paymentView,
    collection: payments,
    module: 'payments',
    required: ['name'],
    defaults: ({ name, original_amount }, { club }) =>
      newPayment(club.id, { id: 0, member_id: null, name: String(name), amount: Number(original_amount) }),
  }),
  ...crud('management/payment-groups', { collection: paymentGroups, module: 'payments', required: ['name', 'amount'] }),
  ...crud('management/payment-tags', { collection: paymentTags, module: 'payments', required: ['name'] }),
  ...crud('management/money-accounts', { collection: moneyAccounts, module: 'payments', required: ['name'] }),
  ...crud('management/payment-transactions', { collection: paymentTransactions, module: 'transactions' }),
  ...crud('management/member-accounts', {
    ...memberAccountView,
    collection: memberAccounts,
    module: 'member_accounts',
    required: ['name'],
  }),

  'GET money-accounts': (context) => listed(context, context.records(moneyAccounts).all()),
  'GET vat-definitions': needs('payments', 'read', (context) => listed(context, context.records(vatDefinitions).all())),
  'POST actions/models/payments/send_maturity_notification/{id}': needs('payments', 'write', (context) => {
    context.record(payments, context.params.id);
    return noContent();
  }),
};
