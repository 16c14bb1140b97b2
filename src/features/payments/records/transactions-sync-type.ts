/** How the transactions of a money account come into the club's books. */
export enum TransactionsSyncType {
  none = 0,
  file = 1,
  api = 2,
}

/** Translation keys. */
export const TRANSACTIONS_SYNC_TYPE_LABELS: Readonly<Record<TransactionsSyncType, string>> = {
  [TransactionsSyncType.none]: 'modules.money_accounts/sync_types.labels.none.val',
  [TransactionsSyncType.file]: 'modules.money_accounts/sync_types.labels.file.val',
  [TransactionsSyncType.api]: 'modules.money_accounts/sync_types.labels.api.val',
};
