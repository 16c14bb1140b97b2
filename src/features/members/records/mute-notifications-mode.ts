export enum MuteNotificationsMode {
  none = 0,
  all = 1,
  onlyEmails = 2,
}
