/** To whom a member account shows. */
export enum MemberAccountVisibilityType {
  never = 0,
  always = 1,
  /** To members who have an activity in it. */
  whenHasTransaction = 2,
}
