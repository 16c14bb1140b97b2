import { MemberAccount } from './member-account';
import { MemberAccountTopUp } from './member-account-top-up';
import { MemberAccountTransaction } from './member-account-transaction';

describe('Member accounts', () => {
  it.each([
    [0, 'neutral', 'app-face-neutral'],
    [-0.01, 'danger', 'app-face-sad'],
    [0.01, 'success', 'app-face-happy'],
    [undefined, 'neutral', 'app-face-neutral'],
  ])('with a balance of %s are %s', (value, color, icon) => {
    const account = new MemberAccount({ member_account_analytics: { state: { value } } });
    expect([account.statusColor, account.statusIcon]).toEqual([color, icon]);
  });

  it('write an outcome with a minus, also a cancelled one', () => {
    const amount = { value: 12.5, formatted: '12.50' };
    const outcome = new MemberAccountTransaction({ type: 1, amount, cancelled_at: '2027-01-01 10:00:00' });
    expect([outcome.formattedAmount, outcome.statusColor]).toEqual(['-12.50', 'medium']);
    expect(new MemberAccountTransaction({ type: 0, amount }).formattedAmount).toBe('12.50');
    expect(new MemberAccountTransaction({ type: 0, amount }).inCreateFormat).toEqual({ type: 0, amount: 12.5 });
  });

  it('are topped up by a member and an amount', () => {
    const topUp = new MemberAccountTopUp({ member_account_id: 3, amount: 500, member_id: 12 });
    expect(topUp.inCreateFormat).toEqual({ amount: 500, member_id: 12 });
  });
});
