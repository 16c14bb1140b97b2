/** What a user has seen. */
export enum UserViewRecordReferenceType {
  notification = 1,
  board_post = 2,
  /** The notice board of a team. */
  board_notice = 3,
  team_board = 4,
  club_board = 5,
  event = 6,
  payment = 7,
  secretariat_request = 8,
  board_post_comment = 9,
  attendances_of_event = 10,
  event_comments = 11,
  mailing_message = 13,
}
