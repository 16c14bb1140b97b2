/** Of a fee, and of the reward for helping. */
export enum EventFeeType {
  none = 0,
  forAttending = 1,
}
