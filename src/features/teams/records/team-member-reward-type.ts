export enum TeamMemberRewardType {
  none = 0,
}
