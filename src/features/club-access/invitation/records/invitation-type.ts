/** For whom an account is: the member, or somebody who acts for the member. */
export enum InvitationType {
  User = 'user',
  Representative = 'representative',
}
