/** How a user came to see something. */
export enum UserViewRecordSource {
  notification = 1,
  /** A push message that was tapped. */
  webPush = 2,
  manual = 3,
  /** As a side effect, such as voting in a post. */
  automatic = 4,
}
