/** What can be done to many members at once, by the names of the gateway. */
export enum MemberBulkOperation {
  sendInvitations = 'send:invitations',
  addTags = 'add:tags',
  removeTags = 'remove:tags',
  addToPaymentGroup = 'add:payment_group',
  deleteMembers = 'delete',
  recoverMembers = 'recover',
  setWatchHealthCheckup = 'set:watch_health_checkup',
  addToTeam = 'add:team',
  addToMailingMessage = 'add:mailing_message',
  createTopUps = 'create:top-ups',
  update = 'update',
  createMemberAccountTransactions = 'create:member-account-transactions',
}
