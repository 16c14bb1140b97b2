/** The way in which money has come. */
export enum TransactionPaymentMethod {
  bank_transaction = 'bank_transaction',
  cash = 'cash',
  payment_service = 'payment_service',
}
