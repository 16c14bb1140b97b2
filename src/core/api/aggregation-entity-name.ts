/** The sets of records that the gateway counts and sums. */
export enum AggregationEntityName {
  payments = 'payments',
  transactions = 'transactions',
  paymentTransactions = 'payment_transactions',
  members = 'members',
  secretariatRequests = 'secretariat_requests',
  eventAttendances = 'event_attendances',
  mailLogRecords = 'mail_log_records',
  events = 'events',
  signupParticipants = 'signup_participants',
  clubAccountMovements = 'club_account_movements',
}
