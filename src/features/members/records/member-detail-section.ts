/** The sections of a member's detail page, as URL fragments. */
export enum MemberDetailSection {
  member = 'member',
  payments = 'payments',
  member_accounts = 'member_accounts',
  secretariat_requests = 'secretariat_requests',
  health_checkups = 'health_checkups',
  files = 'files',
  cards = 'cards',
  consents = 'consents',
}
