export enum EventBonusType {
  none = 0,
  forAttendance = 1,
  perHour = 2,
}
