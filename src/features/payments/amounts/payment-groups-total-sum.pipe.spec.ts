import { TestBed } from '@angular/core/testing';
import { PaymentGroupsTotalSumPipe } from './payment-groups-total-sum.pipe';

describe('PaymentGroupsTotalSumPipe', () => {
  it('adds the amounts up by currency, in the order in which these come', () => {
    const pipe = TestBed.inject(PaymentGroupsTotalSumPipe);
    const groups = [
      { amount: 0.1, currency_id: 'CZK' },
      { amount: 20, currency_id: 'EUR' },
      { amount: 0.2, currency_id: 'CZK' },
    ];
    expect(pipe.transform(groups)?.replaceAll('\u00A0', ' ')).toBe('0.30 Kč + 20 €');
    expect(pipe.transform([])).toBeNull();
  });
});
