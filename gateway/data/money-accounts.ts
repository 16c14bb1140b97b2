import { collection } from '../core/collection.ts';
import { timeOnDay } from '../core/dates.ts';

/** Where the club collects payments. */
export interface MoneyAccount {
  id: number;
  name: string;
  type: 'bank_account' | 'cash_register';
  currency: string;
  supports_payment_symbols: boolean;
  iban: string | null;
  display_bank_account: string | null;
  bank: { name: string; bic: string } | null;
  [field: string]: unknown;
}

type Row = [name: string, currency: string, bank?: { name: string; bic: string }, number?: string, iban?: string];

const ACCOUNTS: Row[] = [
  ['Club account', 'GBP', { name: 'Thames Mutual', bic: 'BUKBGB22' }, '55555555', 'GB33BUKB20201555555555'],
  ['Clubhouse cash box', 'GBP'],
  ['Travel account', 'EUR', { name: 'Bank of the Coast', bic: 'COASIE2D' }, '12345678', 'IE29AIBK93115212345678'],
  [
    'Czech tournament account',
    'CZK',
    { name: 'Vltava Bank', bic: 'VLTACZPP' },
    '19-2000145399/0800',
    'CZ6508000000192000145399',
  ],
];

export const moneyAccounts = collection<MoneyAccount>('money-accounts', () =>
  ACCOUNTS.map(([name, currency, bank, number, iban], index) => ({
    id: index + 1,
    name,
    type: bank ? 'bank_account' : 'cash_register',
    currency,
    /** Only Czech and Slovak banks know them. */
    supports_payment_symbols: currency === 'CZK',
    bank_id: bank ? index + 1 : null,
    bank_account_data: bank ? { number } : null,
    display_bank_account: number ?? null,
    iban: iban ?? null,
    bank: bank ? { id: index + 1, ...bank } : null,
    transactions_sync_type: bank ? 2 : 0,
    enable_payment_services: !!bank,
    confirmation_allowed: true,
    team_group_ids: [],
    created_at: timeOnDay(-900, '09:00'),
    updated_at: timeOnDay(-30, '09:00'),
  })),
);
