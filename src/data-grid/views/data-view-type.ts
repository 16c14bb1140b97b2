/** The grids that the gateway can export. */
export enum DataViewType {
  managementMembers = 'members',
  internalManagementDeletedMembers = 'deleted-members',
  managementMemberRepresentatives = 'member_representatives',
  managementPayments = 'payments',
  managementTransactions = 'transactions',
  events = 'events',
  eventAttendances = 'event_attendances',
  boardPosts = 'board_posts',
  memberAccounts = 'member_accounts',
  clubs = 'clubs',
}
