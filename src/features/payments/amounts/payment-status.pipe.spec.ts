import { TestBed } from '@angular/core/testing';
import { provideI18nTesting } from '@core/i18n/testing/provide-i18n-testing';
import texts from '../../../i18n/payments.json';
import { Payment } from '../records/payment';
import { PaymentStatusPipe } from './payment-status.pipe';

const ENGLISH = Object.fromEntries(Object.entries(texts).map(([key, { en }]) => [key, en]));

describe('PaymentStatusPipe', () => {
  beforeEach(() => vi.useFakeTimers({ now: new Date(2027, 0, 31, 23, 59), toFake: ['Date'] }));
  afterEach(() => vi.useRealTimers());

  it.each([
    [{ maturity_at: '2027-01-31' }, 'due today', 'warning'],
    [{ maturity_at: '2027-02-01' }, 'due tomorrow', 'warning'],
    [{ maturity_at: '2027-02-09' }, 'due in 9 days', 'warning'],
    [{ maturity_at: '2027-01-30' }, '1 day overdue', 'danger'],
    [{ maturity_at: null }, 'To pay', 'warning'],
    [{ maturity_at: '2027-01-01', paid_at: '2027-01-05', cancelled_at: '2027-01-06' }, /^Canceled /, 'medium'],
    [{ maturity_at: '2027-01-01', paid_at: '2027-01-05' }, /^Paid /, 'success'],
  ])('says of %o "%s" in %s', (data, text, atomType) => {
    TestBed.configureTestingModule({ providers: [provideI18nTesting(ENGLISH)] });
    const status = TestBed.runInInjectionContext(() => new PaymentStatusPipe()).transform(new Payment(data));
    expect(status).toEqual({ text: expect.stringMatching(text) as string, atomType });
  });
});
