import { addDays } from 'date-fns/addDays';
import { type Installment, countPaid, divideEqually, problemsOf, sumOf } from './installments';

const NOW = new Date(2027, 2, 1, 14, 30);
const inDays = (days: number) => addDays(new Date(2027, 2, 1), days);
const rows = (...amounts: (number | null)[]): Installment[] =>
  amounts.map((amount, index) => ({ amount, due_date: inDays(index * 30) }));

describe('installments', () => {
  afterEach(() => vi.unstubAllEnvs());

  it.each([
    ['nothing', [500, 500, 500], 0, 0],
    ['a part of the first', [500, 500, 500], 499.99, 0],
    ['the first and a part', [500, 500, 500], 600, 1],
    ['amounts that only add up in cents', [0.1, 0.2, 1], 0.3, 2],
    ['everything', [500, 500], 1000, 2],
    ['more than everything', [500, 500], 1200, 2],
  ])('are settled one after the other by %s', (_, amounts, paidAmount, expected) => {
    expect(countPaid(rows(...amounts), paidAmount)).toBe(expected);
  });

  it.each([
    ['1000 in 2', 1000, 2, [500, 500]],
    ['1000 in 3', 1000, 3, [333, 333, 334]],
    ['10 in 4', 10, 4, [3, 3, 3, 1]],
    ['99.95 in 2', 99.95, 2, [50, 49.95]],
    ['a single one', 70, 1, [70]],
  ])('share %s', (_, total, count, expected) => {
    const installments = Array.from({ length: count }, () => ({ amount: 0, due_date: null }));
    const divided = divideEqually({ total, lastDueDate: inDays(90), installments, paidCount: 0 }, NOW);
    expect(divided.map(({ amount }) => amount)).toEqual(expected);
    expect(sumOf(divided)).toBe(total);
    expect(problemsOf({ total, installments: divided })).toEqual([]);
  });

  it('leave settled ones alone and go on from their day', () => {
    // Where the clocks change on the way.
    vi.stubEnv('TZ', 'Europe/Prague');
    const plan = { total: 1500, lastDueDate: inDays(60), installments: rows(500, 1, 2), paidCount: 1 };
    expect(divideEqually(plan, NOW)).toEqual(rows(500, 500, 500));
    expect(divideEqually({ ...plan, paidCount: 3 }, NOW)).toEqual(plan.installments);
  });

  it('leave days open that would come after the last one', () => {
    const plan = { total: 900, lastDueDate: inDays(-5), installments: rows(0, 0, 0), paidCount: 0 };
    expect(divideEqually(plan, NOW).map(({ due_date }) => due_date)).toEqual([null, null, inDays(-5)]);
  });

  it.each([
    ['fit', 1000, rows(333.33, 333.33, 333.34), []],
    ['lack an amount', 1000, rows(1000, null), ['noNullAmounts']],
    ['take money back', 75, rows(94, -19), ['noNullAmounts']],
    ['are a cent short', 1000, rows(500, 499.99), ['invalidSumOfPayments']],
    ['belong to no total', null, rows(500), ['invalidSumOfPayments']],
    ['lack a day', 10, [{ amount: 10, due_date: null }], ['invalidPaymentDates']],
    [
      'fall on one day',
      20,
      [
        { amount: 10, due_date: new Date(2027, 2, 28, 1) },
        { amount: 10, due_date: new Date(2027, 2, 28, 23) },
      ],
      ['invalidPaymentDates'],
    ],
    [
      'go back and lack an amount',
      20,
      [
        { amount: 20, due_date: inDays(2) },
        { amount: 0, due_date: inDays(1) },
      ],
      ['noNullAmounts', 'invalidPaymentDates'],
    ],
  ])('say why they %s', (_, total, installments, expected) => {
    expect(problemsOf({ total, installments })).toEqual(expected);
  });
});
