export enum MailingTargetGroup {
  members = 0,
  representatives = 1,
  membersAndRepresentatives = 2,
}
