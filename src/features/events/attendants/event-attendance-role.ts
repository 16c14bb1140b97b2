/** As what somebody stands on a list; who is neither has none. */
export enum EventAttendanceRole {
  player = 'player',
  organizer = 'organizer',
}
