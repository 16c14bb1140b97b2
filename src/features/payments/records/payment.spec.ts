import { Payment } from './payment';
import { PaymentSchedule } from './payment-schedule';
import { paymentStateOf } from './payment-state';

describe('Payment', () => {
  /** Where the clocks change on 28 March and 31 October. */
  beforeAll(() => vi.stubEnv('TZ', 'Europe/Prague'));
  afterAll(() => vi.unstubAllEnvs());
  const day = (text: string): Date => new Payment({ maturity_at: text }).maturity_at as Date;

  it.each([
    ['2027-03-27 23:59:59', '2027-03-27', 'due'],
    ['2027-03-28 00:00:00', '2027-03-27', 'overdue'],
    ['2027-03-28 23:59:59', '2027-03-28', 'due'],
    ['2027-03-29 00:00:00', '2027-03-28', 'overdue'],
    ['2027-10-31 23:59:59', '2027-10-31', 'due'],
    ['2027-11-01 00:00:00', '2027-10-31', 'overdue'],
    ['2027-03-28 12:00:00', null, 'due'],
  ])('at %s a payment due on %s is %s', (now, due, state) => {
    const { maturity_at } = new Payment({ maturity_at: due });
    expect(paymentStateOf({ maturity_at }, day(now))).toBe(state);
  });

  it('is cancelled before it is paid, and paid before it is overdue', () => {
    const payment = new Payment({ maturity_at: '2020-01-01', paid_at: '2020-02-01', cancelled_at: '2020-03-01' });
    expect(payment.statusIconData).toEqual({ icon: 'remove-circle', color: 'neutral' });
    expect(payment.statusTitleTranslationKey).toBe('modules.payments/payment_detail.labels.paid.title');
    payment.cancelled_at = null;
    expect(payment.statusIconData.color).toBe('success');
    payment.paid_at = null;
    expect([payment.statusIconData.color, payment.isUnsettled]).toEqual(['danger', true]);
  });

  it.each([
    ['all of it', { amount: 100 }, 100],
    ['the rest, to the cent', { amount: 0.3, paid_amount: 0.1 }, 0.2],
    ['the next installment', { amount: 300, paid_amount: 50, next_scheduled_amount: { value: 75 } }, 75],
    ['its amount once it is paid', { amount: 300, paid_amount: 300, paid_at: '2027-01-01' }, 300],
  ])('shows %s', (_what, data, amount) => {
    expect(new Payment(data).displayAmount).toBe(amount);
  });

  it.each([
    ['paid', { paid_at: '2027-01-01' }, true],
    ['paid, without the right', { paid_at: '2027-01-01', confirmation_export_allowed: false }, false],
    ['to be paid in cash', { money_account: { type: 'cash_register' } }, false],
    ['to be paid by transfer', { money_account: { type: 'bank_account' } }, true],
    ['cancelled', { paid_at: '2027-01-01', cancelled_at: '2027-01-02' }, false],
  ])('has documents when it is %s: %s', (_state, data, isAvailable) => {
    expect(new Payment(data).hasPaymentDocumentsAvailable).toBe(isAvailable);
  });

  it('sends of a partial record only what it holds', () => {
    expect(new Payment({ id: 5, cancelled_at: '2027-01-05' }).inUpdateFormat).toEqual({ cancelled_at: '2027-01-05' });
    expect(new Payment({ id: 5, uncollectible_at: null }).inUpdateFormat).toEqual({ uncollectible_at: null });
  });

  it('has an installment plan that ends with its last row', () => {
    const schedule = [
      { amount: { value: 50, formatted: '50 £' }, due_date: '2027-05-10' },
      { amount: { value: 25 }, due_date: '2027-05-01' },
    ];
    const payment = new Payment({ maturity_at: '2027-04-01', payment_schedule: { schedule } });
    expect(payment.finalMaturityDate).toEqual(day('2027-05-01'));
    expect(payment.payment_schedule?.inUpdateFormat).toEqual({
      is_percentage: false,
      is_visible: false,
      schedule: [
        { amount: 50, due_date: '2027-05-10' },
        { amount: 25, due_date: '2027-05-01' },
      ],
    });
    expect(new PaymentSchedule({ is_visible: null }).inUpdateFormat).toEqual({
      is_percentage: false,
      is_visible: null,
    });
  });
});
