export enum MailingSenderType {
  me = 0,
  clubSecretariat = 1,
}
