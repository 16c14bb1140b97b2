/** Whose turn it is while a request is open. */
export enum SecretariatRequestState {
  waitingForManagement = 0,
  waitingForMember = 1,
}
