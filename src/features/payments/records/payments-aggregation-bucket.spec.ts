import { FilterOperator } from '@core/query/filter-operator';
import { getRemainingSumInCurrency } from './get-remaining-sum-in-currency';
import { type PaymentsAggregationBucket, createPaymentsBucketFilter } from './payments-aggregation-bucket';

describe('Payment statistics', () => {
  const wish = (bucket: PaymentsAggregationBucket): string[] =>
    createPaymentsBucketFilter([['member_id'], FilterOperator.EQUAL, 7])(bucket)
      .getInJSON()
      .map(({ f, o, v }) => `${f.join()} ${o} ${JSON.stringify(v)}`);

  beforeEach(() => vi.useFakeTimers({ now: new Date(2027, 0, 31, 23, 59) }));
  afterEach(() => vi.useRealTimers());

  it.each([
    ['total', ['member_id eq 7', 'cancelled_at eq null']],
    [
      'due',
      [
        'member_id eq 7',
        'paid_at eq null',
        'maturity_at lt "2027-01-31"',
        'cancelled_at eq null',
        'uncollectible_at eq null',
      ],
    ],
    [
      'forecast',
      [
        'member_id eq 7',
        'paid_at eq null',
        'maturity_at lte "2027-02-14"',
        'maturity_at gte "2027-01-31"',
        'cancelled_at eq null',
        'uncollectible_at eq null',
      ],
    ],
    ['unassigned', ['member_id eq null', 'payer_name eq null', 'cancelled_at eq null', 'uncollectible_at eq null']],
  ])('ask for %s', (bucket, filters) => {
    expect(wish(bucket as PaymentsAggregationBucket)).toEqual(filters);
  });

  it('give what remains in a currency, and 0 where there is nothing', () => {
    const rows = [
      { group: { currency: 'EUR' }, items: { amount: { sum: { value: 0.3 } }, paid_amount: { sum: { value: 0.1 } } } },
    ];
    expect(getRemainingSumInCurrency({ unpaid: rows }, 'EUR')('unpaid')).toBe(0.2);
    expect(getRemainingSumInCurrency({ unpaid: rows }, 'CZK')('unpaid')).toBe(0);
    expect(getRemainingSumInCurrency({}, 'EUR')('unpaid')).toBe(0);
  });
});
