/** What a new file belongs to. */
export enum FileRelationType {
  healthCheckup = 2,
  membersImport = 3,
  boardPostAttachment = 4,
  bankTransactionsImport = 5,
  mailingMessageAttachment = 6,
  federationMembersImport = 7,
  fisImport = 8,
  memberFile = 9,
  certificateArchiveFile = 10,
  secretariatRequestAttachment = 11,
  covidInfectivityDocument = 12,
  eventAttachment = 13,
  signupAttachment = 14,
  signupParticipantFormField = 15,
}
