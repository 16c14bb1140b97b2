import { HttpTestingController, type TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { type Observable, of } from 'rxjs';
import { provideApiTesting } from '@core/api/testing/provide-api-testing';
import { fromBase64Json } from '@core/lib/from-base64-json';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withRelations } from '@core/query/data-grid-modifiers';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';
import { MemberAccountTopUp } from '../records/member-account-top-up';
import { PayWithMemberAccount } from '../records/pay-with-member-account';
import { Payment } from '../records/payment';
import { GeneralMemberAccountsApiService } from './general-member-accounts-api.service';
import { GeneralPaymentsApiService } from './general-payments-api.service';
import { MemberAccountsApiModule } from './member-accounts-api.module';
import { MemberAccountsAvailableToPayPaymentService } from './member-accounts-available-to-pay-payment.service';
import { PaymentsAggregationsApiService } from './payments-aggregations-api.service';
import { PaymentsApiModule } from './payments-api.module';

let http: HttpTestingController;
let hasAccess: boolean;

beforeEach(() => {
  hasAccess = true;
  TestBed.configureTestingModule({
    imports: [PaymentsApiModule, MemberAccountsApiModule],
    providers: [
      provideApiTesting(),
      { provide: GlobalPermissionsService, useValue: { canActiveMember$: () => of(hasAccess) } },
    ],
  });
  http = TestBed.inject(HttpTestingController);
});

afterEach(() => http.verify());

const expectGet = (path: string): TestRequest =>
  http.expectOne(({ url, method }) => method === 'GET' && url === `/api/v2/${path}`);

function latestOf<T>(values$: Observable<T>): () => T | undefined {
  let latest: T | undefined;
  values$.subscribe((value) => (latest = value));
  return () => latest;
}

describe('GeneralPaymentsApiService', () => {
  const options = createDataGridOptions(withRelations(['money_account', 'member']));

  it('joins each payment with its account from a list that is read once', () => {
    const api = TestBed.inject(GeneralPaymentsApiService);
    const one = latestOf(api.getSingle(5, { options }));
    const request = expectGet('payments/5');
    expect(request.request.params.get('with')).toBe('member');
    request.flush({ id: 5, money_account_id: 2 });
    expectGet('money-accounts').flush({ data: [{ id: 1 }, { id: 2, type: 'cash_register' }] });
    expect(one()?.money_account?.isCashRegister).toBe(true);

    const many = latestOf(api.getAll(options));
    expectGet('payments').flush({
      data: [
        { id: 6, money_account_id: 1 },
        { id: 7, money_account_id: 9 },
      ],
    });
    expect(many()?.map(({ money_account }) => money_account?.id)).toEqual([1, undefined]);
  });

  it.each([
    [500, null, undefined],
    [500, '2026-01-05 10:00:00', 5],
    [403, null, 5],
  ])('lists payments without accounts (%i), and holds back one that could not be paid', (status, paid_at, shownId) => {
    const api = TestBed.inject(GeneralPaymentsApiService);
    const lose = () => expectGet('money-accounts').flush(null, { status, statusText: 'Trouble' });
    let payment: Payment | undefined;
    api.getSingle(5, { options }).subscribe({ next: (value) => (payment = value), error: () => undefined });
    expectGet('payments/5').flush({ id: 5, money_account_id: 2, paid_at });
    lose();
    expect(payment?.id).toBe(shownId);

    const payments = latestOf(api.getAll(options));
    expectGet('payments').flush({ data: [{ id: 6, money_account_id: 1 }] });
    lose();
    expect(payments()?.map(({ id }) => id)).toEqual([6]);
  });

  it('asks for no accounts when nobody wants them', () => {
    const api = TestBed.inject(GeneralPaymentsApiService);
    const payments = latestOf(api.getAllWithMeta(createDataGridOptions(withRelations(['member']))));
    expectGet('payments').flush({ data: [{ id: 5 }], meta: { item_count: 1 } });
    expect(payments()?.meta).toEqual({ item_count: 1 });
  });

  it('has no QR code rather than a failure', () => {
    const api = TestBed.inject(GeneralPaymentsApiService);
    const code = latestOf(api.getPaymentQrCode(5, 300));
    const request = expectGet('payments/5/qr-codes/unpaid');
    expect(request.request.params.get('size')).toBe('300');
    request.flush(null, { status: 500, statusText: 'Error' });
    expect(code()).toBeNull();
  });
});

describe('Paying from a member account', () => {
  const payment = new Payment({ id: 5, member_id: 71, currency_id: 'GBP' });
  const accounts = [
    { id: 1, currency: null },
    { id: 2, currency: 'GBP' },
    { id: 3, currency: 'GBP' },
    { id: 4, currency: 'EUR' },
  ];
  const ask = () =>
    latestOf(
      TestBed.inject(MemberAccountsAvailableToPayPaymentService).getMemberAccountsAvailableToPayPayment(payment),
    );
  const answer = (balance: number) => {
    const request = expectGet('member-accounts');
    expect(fromBase64Json(String(request.request.params.get('filters')))).toEqual([
      { f: ['can_pay_payments'], o: 'eq', v: true },
      { f: ['visibility_type'], o: 'in', v: [1, 2] },
    ]);
    request.flush({ data: accounts });
    const state = { value: balance };
    const data = [
      { id: 1, state },
      { id: 2, state: { value: 0 } },
      { id: 3, state },
      { id: 4, state },
    ];
    expectGet('analytics/member-accounts').flush({ data });
  };

  it('offers accounts that hold something in the right money, and never again what was spent', () => {
    const before = ask();
    answer(50);
    expect(before()?.map(({ id }) => id)).toEqual([3]);
    expect(ask()()?.map(({ id }) => id)).toEqual([3]);

    const body = new PayWithMemberAccount({ amount: 50, member_account_id: 3 });
    TestBed.inject(GeneralPaymentsApiService).payPaymentWithMemberAccount(5, body).subscribe();
    const post = http.expectOne('/api/v2/payments/5/payment-transactions');
    expect(post.request.body).toEqual({ amount: 50, member_account_id: 3 });
    post.flush({ id: 9 });

    const after = ask();
    answer(0);
    expect(after()).toEqual([]);
  });

  it('asks nothing without the right, and nothing for a payment without a member', () => {
    hasAccess = false;
    expect(ask()()).toEqual([]);
    const fail = vi.fn();
    TestBed.inject(MemberAccountsAvailableToPayPaymentService)
      .getMemberAccountsAvailableToPayPayment(new Payment({ id: 6 }))
      .subscribe({ error: fail });
    expect(fail).toHaveBeenCalledOnce();
  });

  it('asks again after a lost connection', () => {
    const fail = vi.fn();
    const lookUp = TestBed.inject(MemberAccountsAvailableToPayPaymentService);
    lookUp.getMemberAccountsAvailableToPayPayment(payment).subscribe({ error: fail });
    expectGet('member-accounts').flush({ data: accounts });
    expectGet('analytics/member-accounts').error(new ProgressEvent('error'));
    expect(fail).toHaveBeenCalledOnce();
    const again = ask();
    expectGet('analytics/member-accounts').flush({ data: [{ id: 3, state: { value: 5 } }] });
    expect(again()?.length).toBe(1);
  });
});

it('tops a member account up at its own address', () => {
  const topUp = new MemberAccountTopUp({ member_account_id: 3, amount: 500, member_id: 12 });
  const payment = latestOf(TestBed.inject(GeneralMemberAccountsApiService).topUpMemberAccount(topUp));
  const post = http.expectOne('/api/v2/member-accounts/3/payments');
  expect(post.request.body).toEqual({ amount: 500, member_id: 12 });
  post.flush({ id: 77, member_account_id: 3 });
  expect(payment()?.id).toBe(77);
});

it('counts what a member owes in one currency', () => {
  const stats = latestOf(TestBed.inject(PaymentsAggregationsApiService).getMemberBasicPaymentsStats(7, 'GBP'));
  const group = { currency: 'GBP' };
  const row = (amount: number, paid: number) => [
    { count: 2, group, items: { amount: { sum: { value: amount } }, paid_amount: { sum: { value: paid } } } },
  ];
  http.expectOne('/api/v2/aggregations/payments').flush({
    data: {
      allPaymentsCount: [{ count: 4, group, items: { amount: { count: 4 } } }],
      unpaidPayments: row(120.3, 60.1),
      afterMaturityPayments: [],
    },
  });
  expect(stats()).toEqual({ unpaidPaymentsSum: 60.2, afterMaturityPaymentsSum: 0, allPaymentsCount: 4 });
});
