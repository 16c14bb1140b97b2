export enum MailingMessageState {
  created = 0,
  running = 1,
  done = 2,
  /** Changed after it was sent. */
  modified = 3,
}
