/** What has become of the answer to a consent. */
export enum ConsentStatementState {
  /** Waits for the link in an e-mail. */
  pending = 0,
  granted = 1,
  declined = 2,
  withdrawn = 3,
}
