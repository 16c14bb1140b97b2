import { Payment } from '../../records/payment';
import { PaymentSchedule } from '../../records/payment-schedule';
import { type EnteredPayment, changedPayment } from './changed-payment';

const plan = (...amounts: number[]) =>
  new PaymentSchedule({ schedule: amounts.map((value) => ({ amount: { value }, due_date: '2027-03-01' })) });

const entered = (values: Partial<EnteredPayment> = {}): EnteredPayment => ({
  payment_schedule: null,
  is_uncollectible: false,
  ...values,
});

describe('changedPayment', () => {
  const withPlan = new Payment({ id: 7, payment_schedule_id: 3, payment_schedule: plan(50, 50) });

  it.each<[string, Payment, EnteredPayment, object]>([
    [
      'keeps an untouched plan, its amount and its last day',
      withPlan,
      entered({ payment_schedule: plan(50, 50), original_amount: 100, maturity_at: new Date(2027, 2, 1) }),
      { payment_schedule_id: 3, original_amount: 100, maturity_at: '2027-03-01', uncollectible_at: null },
    ],
    [
      'sends a new plan',
      withPlan,
      entered({ payment_schedule: plan(40, 60) }),
      {
        payment_schedule: expect.objectContaining({
          schedule: [{ amount: 40, due_date: '2027-03-01' }, expect.anything()],
        }),
        sync_payment_schedule: false,
        uncollectible_at: null,
      },
    ],
    [
      'removes a plan',
      withPlan,
      entered(),
      { payment_schedule: null, sync_payment_schedule: false, uncollectible_at: null },
    ],
    [
      'keeps a plan that has not been loaded',
      new Payment({ id: 7, payment_schedule_id: 3 }),
      entered(),
      { payment_schedule_id: 3, uncollectible_at: null },
    ],
    [
      'empties what was known, and only that',
      new Payment({ id: 7, payment_tag_id: 4, payment_schedule_id: 3 }),
      entered({ payment_tag_id: null, payment_tag_ids: null, vat_definition_id: 2 }),
      { payment_tag_id: null, vat_definition_id: 2, payment_schedule_id: 3, uncollectible_at: null },
    ],
    [
      'keeps the day on which a payment was given up',
      new Payment({ id: 7, payment_schedule_id: 3, uncollectible_at: '2026-05-04' }),
      entered({ is_uncollectible: true }),
      { payment_schedule_id: 3, uncollectible_at: '2026-05-04' },
    ],
  ])('%s', (_, payment, values, expected) => {
    expect(changedPayment(payment, values).inUpdateFormat).toEqual(expected);
  });
});
