/** Where balances and activities of member accounts are kept for a while. */
export const MEMBER_ACCOUNT_ENDPOINTS = [
  'member-accounts',
  'member-account-transactions',
] as const satisfies readonly string[];

/** The storage of the balances that may pay something. */
export const MEMBER_ACCOUNT_BALANCES = 'memberAccountsAvailableToPayPayment';
