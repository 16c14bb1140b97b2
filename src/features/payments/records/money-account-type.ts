export enum MoneyAccountType {
  bank_account = 'bank_account',
  cash_register = 'cash_register',
}
