/** Whether members see who comes to an event. */
export enum AttendanceVisibility {
  none = 0,
  visibleWithoutAttendanceNotes = 1,
  visible = 2,
}
