import { addDays } from 'date-fns/addDays';
import { BankImport } from './bank-import';
import { ManagementMoneyAccount } from './management-money-account';
import { MoneyAccount } from './money-account';

describe('Money accounts', () => {
  it('are created with the defaults of the club', () => {
    expect(new MoneyAccount({ name: 'Club account' }).inCreateFormat).toEqual({
      name: 'Club account',
      enable_payment_services: true,
      team_group_ids: [],
    });
  });

  it.each([
    [{ transactions_sync_type: 2 }, false],
    [{ transactions_sync_type: 2, bank_import_pairing_id: 4 }, true],
    [{ transactions_sync_type: 1 }, true],
    [{ transactions_sync_type: 0, bank_import_pairing_id: 4 }, false],
  ])('import transactions with %o: %s', (data, isActive) => {
    expect(new ManagementMoneyAccount(data).hasActiveTransactionsImport).toBe(isActive);
  });

  it('name somebody else on proofs only when something is filled in', () => {
    expect(new ManagementMoneyAccount({ billing_address: { city: null, street: '' } }).hasBillingData).toBe(false);
    expect(new ManagementMoneyAccount({ billing_company_id: '123' }).hasBillingData).toBe(true);
  });

  it.each([
    [false, 30, 'danger'],
    [true, 13, 'warning'],
    [true, 20, 'success'],
  ])('bank connection authenticated %s, for %s days more: %s', (authenticated, days, color) => {
    const authenticated_till = addDays(new Date(), days);
    expect(new BankImport({ authenticated, authenticated_till }).status.color).toBe(color);
  });
});
