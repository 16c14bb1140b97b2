/** What money accounts hold only when asked for it. */
export enum MoneyAccountProperty {
  supports_payment_symbols = 'supports_payment_symbols',
  team_group_ids = 'team_group_ids',
  bank_import_pairing = 'bank_import_pairing',
  bank = 'bank',
  is_constrained = 'is_constrained',
}

/** What money accounts are filtered by beside their fields. */
export enum MoneyAccountFilterProperty {
  isTransactionsSyncMalfunctioning = 'is_transactions_sync_malfunctioning',
}
