import { created, noContent } from '../core/answer.ts';
import type { Context } from '../core/context.ts';
import { now } from '../core/dates.ts';
import { type View, listed, shown } from '../core/lists.ts';
import { money, toCents } from '../core/money.ts';
import { needs } from '../core/permissions.ts';
import { Refusal, invalid } from '../core/refusal.ts';
import type { RouteTable } from '../core/routes.ts';
import { pdf } from '../data/drawings/pdf.ts';
import { qrCodeImage } from '../data/drawings/qr-code.ts';
import { memberAccountTransactions, memberAccounts } from '../data/member-accounts.ts';
import { members } from '../data/members.ts';
import { moneyAccounts } from '../data/money-accounts.ts';
import {
  type PaymentServiceRequest,
  REQUEST_STATUS,
  paymentServiceRequests,
  paymentServices,
} from '../data/payment-services.ts';
import { type PaymentTransaction, paymentTransactions } from '../data/payment-transactions.ts';
import { type Payment, isUnpaid, nextInstallment, payments, remaining } from '../data/payments.ts';
import { balanceOf, book } from './member-accounts.ts';
import { downloadLink, storeFile } from './files.ts';
import { settle } from './settle.ts';

const transactionsOf = ({ records }: Context, paymentId: number): PaymentTransaction[] =>
  records(paymentTransactions)
    .all()
    .filter(({ payment_id }) => payment_id === paymentId);

/** The installments of a payment, or of a group of payments. */
export function scheduleOf(
  { payment_schedule, currency_id }: Pick<Payment, 'payment_schedule' | 'currency_id'>,
  { language }: Context,
) {
  if (!payment_schedule) return null;
  const { id, schedule } = payment_schedule;
  return {
    id,
    schedule: schedule.map(({ amount, due_date }) => ({ amount: money(amount, currency_id, language), due_date })),
    total_amount: toCents(schedule.reduce((sum, { amount }) => sum + amount, 0)),
    installments_count: schedule.length,
    last_due_date: schedule.at(-1)?.due_date ?? null,
    currency: currency_id,
  };
}

export const paymentView: View<Payment> = {
  always: (payment) => ({
    pay_refusal: undefined,
    payment_schedule_id: payment.payment_schedule?.id ?? null,
    // With installments the next one is due.
    maturity_at: nextInstallment(payment)?.due_date ?? payment.maturity_at,
  }),
  relations: {
    member: ({ member_id }, { records }) => records(members).get(member_id) ?? null,
    money_account: ({ money_account_id }, { records }) => records(moneyAccounts).get(money_account_id) ?? null,
    billing_data: ({ money_account_id }, { club, records }) => {
      const { bank, iban, display_bank_account } = records(moneyAccounts).get(money_account_id) ?? {};
      return {
        name: club['official_name'],
        bank_name: bank?.name ?? null,
        bic: bank?.bic ?? null,
        iban: iban ?? null,
        account_number: display_bank_account ?? null,
      };
    },
    discounts: ({ discounts }) => discounts,
    payment_schedule: scheduleOf,
    next_scheduled_amount: (payment, { language }) => {
      const next = payment.paid_at ? null : nextInstallment(payment);
      return next && money(next.amount, payment.currency_id, language);
    },
    transactions_count: ({ id }, context) => transactionsOf(context, id).filter((one) => one.transaction_id).length,
    payment_transactions_count: ({ id }, context) => transactionsOf(context, id).length,
    can_use_payment_service: ({ can_use_payment_service }) => can_use_payment_service,
    can_use_member_account: ({ can_use_member_account }) => can_use_member_account,
    confirmation_export_allowed: ({ confirmation_export_allowed }) => confirmation_export_allowed,
    supports_payment_symbols: ({ money_account_id }, { records }) =>
      !!records(moneyAccounts).get(money_account_id)?.supports_payment_symbols,
  },
  permissions: (payment) => ({
    access: true,
    ...(isUnpaid(payment) && { pay: payment.pay_refusal ?? true }),
  }),
};

const ownPayments = ({ records, member }: Context): Payment[] =>
  records(payments)
    .all()
    .filter(({ member_id }) => member_id === member.id);

/** Also those of the other members whom the user acts for. */
export function reachable({ params, records, user }: Context, id: unknown = params.id): Payment {
  const payment = records(payments).get(id);
  const isOwn = !!payment?.member_id && user.member_ids.includes(payment.member_id);
  if (!payment || (!isOwn && !user.is_admin)) throw new Refusal('NotFound');
  return payment;
}

const isPayable = (payment: Payment): boolean => isUnpaid(payment) && !payment.pay_refusal;

/** The payment, if that much of it can still be paid. */
function payable(context: Context, id: unknown, amount: number, least: number): Payment {
  const payment = reachable(context, id);
  if (!isPayable(payment)) {
    throw new Refusal('ConditionsNotMet', { message: payment.pay_refusal ?? 'It has been settled in the meantime.' });
  }
  if (!(amount >= least)) throw invalid({ amount: `At least ${least}.` });
  if (amount > remaining(payment)) throw invalid({ amount: `Only ${remaining(payment)} is left to be paid.` });
  return payment;
}

const requestView: View<PaymentServiceRequest> = {
  always: ({ amount, payment_id, token }, { club, language, records }) => ({
    token: undefined,
    amount: money(amount, records(payments).get(payment_id)?.currency_id ?? 'GBP', language),
    payload: { gw_url: `http://${club.domain_name}/server/card-page/${club.id}/${token}` },
  }),
};

const transactionView: View<PaymentTransaction> = {
  always: () => ({ source_member_account_id: undefined }),
  relations: {
    transaction: ({ transaction }) => transaction,
    source_member_account: ({ source_member_account_id }, { records }) =>
      records(memberAccounts).get(source_member_account_id) ?? null,
    source_member_account_transaction: ({ source_member_account_transaction_id }, { records }) =>
      records(memberAccountTransactions).get(source_member_account_transaction_id) ?? null,
  },
};

const MINIMUM_BY_CARD = 1;

export const routes: RouteTable = {
  'GET payments': needs('payments', 'read', (context) => listed(context, ownPayments(context), paymentView)),
  'GET payments/{id}': needs('payments', 'read', (context) => shown(context, reachable(context), paymentView)),

  'GET payments/{id}/qr-codes/unpaid': needs('payments', 'read', (context) => {
    const payment = reachable(context);
    const { iban, type } = context.record(moneyAccounts, payment.money_account_id);
    if (!isPayable(payment) || type !== 'bank_account') throw new Refusal('NotFound');
    const amount = nextInstallment(payment)?.amount ?? remaining(payment);
    const order = `SPD*1.0*ACC:${iban}*AM:${amount.toFixed(2)}*CC:${payment.currency_id}*X-VS:${payment.payment_identifier}`;
    return qrCodeImage(order, Number(context.search.get('size') ?? 300));
  }),

  'GET payment-transactions': needs('payments', 'read', (context) => {
    const own = new Set(ownPayments(context).map(({ id }) => id));
    const rows = context.records(paymentTransactions).all();
    return listed(
      context,
      rows.filter(({ payment_id }) => own.has(payment_id)),
      transactionView,
    );
  }),

  'POST payments/{id}/payment-transactions': needs('payments', 'read', (context) => {
    const { member_account_id, ...body } = context.filled('amount', 'member_account_id');
    const amount = Number(body['amount']);
    const payment = payable(context, context.params.id, amount, 0.01);
    const account = context.records(memberAccounts).get(member_account_id);
    if (!account?.can_pay_payments || account.currency !== payment.currency_id || !payment.can_use_member_account) {
      throw invalid({ member_account_id: 'This account can’t pay it.' });
    }
    const balance = balanceOf(context, account.id, Number(payment.member_id));
    if (amount > balance) throw invalid({ amount: `Only ${balance} left in this account.` });
    const booking = book(context, {
      name: payment.name,
      amount: -amount,
      member_account_id: account.id,
      member_id: Number(payment.member_id),
    });
    const transaction = settle(context, payment, { amount, booking });
    return created(shown(context, transaction, transactionView));
  }),

  'GET payment-services': needs('payments', 'read', (context) =>
    listed(context, context.records(paymentServices).all()),
  ),

  'GET payments/{id}/payment-service-requests': needs('payments', 'read', (context) => {
    const { id } = reachable(context);
    const requests = context.records(paymentServiceRequests).all();
    return {
      data: requests
        .filter(({ payment_id }) => payment_id === id)
        .map((request) => shown(context, request, requestView)),
    };
  }),

  'POST payment-service-requests': needs('payments', 'read', (context) => {
    const body = context.filled('payment_service_id', 'payment_id', 'amount');
    const amount = Number(body['amount']);
    const payment = payable(context, body['payment_id'], amount, MINIMUM_BY_CARD);
    const service = context.records(paymentServices).get(body['payment_service_id']);
    if (!service) throw invalid({ payment_service_id: 'There is no such service.' });
    const request = context.records(paymentServiceRequests).add({
      payment_service_id: service.id,
      payment_id: payment.id,
      instrument: null,
      amount,
      status: REQUEST_STATUS.pending,
      token: crypto.randomUUID(),
      created_by_user_id: context.user.id,
      created_at: now(),
    });
    return created(shown(context, request, requestView));
  }),

  'GET payment-service-requests/{id}': needs('payments', 'read', (context) => {
    const request = context.record(paymentServiceRequests, context.params.id);
    reachable(context, request.payment_id);
    return shown(context, request, requestView);
  }),

  'DELETE payment-service-requests/{id}': needs('payments', 'read', (context) => {
    const request = context.record(paymentServiceRequests, context.params.id);
    reachable(context, request.payment_id);
    if (request.status === REQUEST_STATUS.paid) {
      throw new Refusal('ConditionsNotMet', { message: 'It has been paid in the meantime.' });
    }
    context.records(paymentServiceRequests).remove(request.id);
    return noContent();
  }),

  'POST exports/payments': needs('payments', 'read', writeProof),
  'POST management/exports/payments': needs('payments', 'write', writeProof),
};

/** A proof of what has been paid, or all that is needed to pay. */
function writeProof(context: Context) {
  const { type, parameters } = context.filled('type', 'parameters') as {
    type: string;
    parameters: { payment_id: number; transaction_id?: number | null };
  };
  const payment = reachable(context, parameters.payment_id);
  const isProof = type === 'confirmation';
  if (isProof && (!payment.paid_amount || payment.cancelled_at || !payment.confirmation_export_allowed)) {
    throw new Refusal('ConditionsNotMet', { message: 'There is no proof for it.' });
  }
  const part = transactionsOf(context, payment.id).find(
    ({ transaction_id }) => transaction_id && transaction_id === parameters.transaction_id,
  );
  const amount = isProof ? (part?.amount ?? payment.paid_amount) : remaining(payment);
  const { first_name, last_name } = context.record(members, payment.member_id);
  const content = pdf(isProof ? 'Proof of payment' : 'Payment details', [
    payment.name,
    `${first_name} ${last_name}`,
    `${amount.toFixed(2)} ${payment.currency_id}`,
    `Reference ${payment.payment_identifier}`,
  ]);
  const filename = `${payment.payment_identifier ?? payment.id}.pdf`;
  const file = storeFile(context, { type: 0, filename, mime_type: 'application/pdf' }, content);
  const url = `http://${context.club.domain_name}${downloadLink(context, file).download_url}`;
  return { url, preview_url: url.replace('/files/', '/file-previews/').replace(/\/[^/]*$/, '') };
}
