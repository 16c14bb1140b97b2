import { paymentCoverage } from './payment-coverage';

const plan = (...amounts: number[]) => ({ schedule: amounts.map((value) => ({ amount: { value } })) });

describe('paymentCoverage', () => {
  it.each([
    ['a discount counts as paid', { original_amount: 1000, amount: 900, paid_amount: 250, discount_amount: 100 }, 35],
    ['the rest of a percent is left out', { original_amount: 1000, amount: 1000, paid_amount: 1 }, 0],
    ['decimals don’t slip', { original_amount: 1, amount: 1, paid_amount: 0.57 }, 57],
    ['nothing to pay is 0', { original_amount: 0, amount: 0 }, 0],
  ])('%s', (_what, payment, percentage) => {
    const { paidPercentage, paymentScheduleProportion } = paymentCoverage(payment);
    expect([paidPercentage, paymentScheduleProportion]).toEqual([percentage, [percentage]]);
  });

  it.each([
    ['half of the second', { amount: 300, original_amount: 300, paid_amount: 150 }, [100, 50, 0]],
    ['exactly the first', { amount: 300, original_amount: 300, paid_amount: 100 }, [100, 0, 0]],
    ['a discount first', { amount: 250, original_amount: 300, discount_amount: 50 }, [50, 0, 0]],
    ['nothing', { amount: 300, original_amount: 300 }, [0, 0, 0]],
  ])('of three installments %s is covered', (_what, payment, parts) => {
    const coverage = paymentCoverage({ ...payment, payment_schedule: plan(100, 100, 100) });
    expect(coverage.paymentScheduleProportion).toEqual(parts);
    expect(coverage.paymentColumnsRatio).toBe(
      Array(3)
        .fill(`${1 / 3}fr`)
        .join(' '),
    );
  });

  it('knows numbers only, also of odd plans', () => {
    const odd = paymentCoverage({ amount: 0, paid_amount: 0, payment_schedule: plan(0, 0) });
    expect(odd).toEqual({ paidPercentage: 0, paymentScheduleProportion: [100, 100], paymentColumnsRatio: '1fr 1fr' });
  });
});
