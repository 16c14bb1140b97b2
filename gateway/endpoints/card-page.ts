import { Answer, bytes } from '../core/answer.ts';
import type { Context } from '../core/context.ts';
import { formatted } from '../core/money.ts';
import { Refusal } from '../core/refusal.ts';
import { type RouteTable, anyone } from '../core/routes.ts';
import type { Club } from '../data/clubs.ts';
import { type PaymentServiceRequest, REQUEST_STATUS, paymentServiceRequests } from '../data/payment-services.ts';
import { byCard } from '../data/payment-transactions.ts';
import { isUnpaid, payments, remaining } from '../data/payments.ts';
import { settle } from './settle.ts';

/** The page of the card provider, in a tab of its own. Whoever has the address may pay; nobody signs in. */
export const routes: RouteTable = {
  'GET /server/card-page/{club}/{token}': anyone((context) => {
    const { books, request, payment } = visit(context);
    if (request.status !== REQUEST_STATUS.pending) return page(books.club, outcome(request));
    const amount = formatted(request.amount, payment.currency_id, context.language);
    return page(
      books.club,
      `<p>${payment.payment_identifier}</p><p class="amount">${amount}</p>
       <form method="post" action="${context.path}/pay"><button>Pay</button></form>
       <form method="post" action="${context.path}/give-up"><button class="quiet">Give up</button></form>`,
    );
  }),

  /** A second tap, or a payment that was settled in another way meanwhile, takes no money. */
  'POST /server/card-page/{club}/{token}/pay': anyone((context) => {
    const { books, request, payment } = visit(context);
    if (request.status === REQUEST_STATUS.pending) {
      const isDue = isUnpaid(payment) && request.amount <= remaining(payment);
      end(books, request, isDue ? REQUEST_STATUS.paid : REQUEST_STATUS.failed);
      if (isDue) settle(books, payment, { amount: request.amount, transaction: byCard });
    }
    return back(context);
  }),

  'POST /server/card-page/{club}/{token}/give-up': anyone((context) => {
    const { books, request } = visit(context);
    if (request.status === REQUEST_STATUS.pending) end(books, request, REQUEST_STATUS.failed);
    return back(context);
  }),
};

/** Addresses that a browser opens by itself carry no headers: the club stands in the path. */
function visit({ world, live, params }: Context) {
  const club = world.club(params.club);
  if (!club) throw new Refusal('NotFound');
  const records: Context['records'] = (collection) => world.records(collection, collection.isShared ? undefined : club);
  const request = records(paymentServiceRequests)
    .all()
    .find(({ token }) => token === params.token);
  const payment = records(payments).get(request?.payment_id);
  if (!request || !payment) throw new Refusal('NotFound');
  return { books: { club, records, live }, request, payment };
}

type Books = ReturnType<typeof visit>['books'];

const end = ({ records }: Books, { id }: PaymentServiceRequest, status: PaymentServiceRequest['status']): unknown =>
  records(paymentServiceRequests).put(id, { status });

const back = ({ path }: Context): Answer => new Answer(303, undefined, { Location: path.replace(/\/[\w-]+$/, '') });

const outcome = ({ status }: PaymentServiceRequest): string =>
  status === REQUEST_STATUS.paid
    ? '<p class="amount">Paid</p><p>You can close this page.</p>'
    : '<p class="amount">Nothing was paid</p><p>You can close this page.</p>';

const page = (club: Club, content: string): Answer =>
  bytes(
    `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
     <title>Card payment</title><style>
       body { max-width: 20rem; margin: 15vh auto; padding: 0 1rem; font: 1.1rem system-ui; text-align: center }
       .amount { font-size: 2rem; font-weight: 700 }
       button { width: 100%; min-height: 3rem; margin: .4rem 0; border: 0; border-radius: .75rem;
                background: #0b6b53; color: #fff; font: inherit; font-weight: 600 }
       .quiet { background: #e8ecea; color: #20242c }
     </style><h1>${club.name}</h1>${content}</html>`,
    'text/html; charset=utf-8',
  );
