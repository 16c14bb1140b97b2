import type { IconName } from '@core/graphics/icon-name';
import type { PaymentTransaction } from '../records/payment-transaction';

/** The way in which the money has come, as a picture. */
export function paymentTransactionIcon({ transaction, isPaidWithMemberAccounts }: PaymentTransaction): IconName {
  if (isPaidWithMemberAccounts) return 'payment-type-member-account';
  if (transaction?.isBankTransaction) return 'payment-type-bank-account';
  return transaction?.isCashTransaction ? 'payment-type-cash' : 'payment-type-card';
}
