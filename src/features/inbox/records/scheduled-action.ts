import type { UserInClubReference } from '@session/records/user-in-club-id';

export enum ScheduledActionKind {
  /** Tells the gateway that a notification was read by tapping its push message. */
  viewNotification = 0,
  /** Tells the gateway that a link was opened. */
  collectLink = 1,
}

export interface ViewNotificationPayload {
  id: number;
  /** See `UserViewRecordSource`. */
  source: number;
}

export interface CollectLinkPayload {
  linkUrl: string;
}

/** Something to do once the app has started anew for that login and member. */
export type ScheduledAction = { userInClubMemberId: UserInClubReference } & (
  | { kind: ScheduledActionKind.viewNotification; payload: ViewNotificationPayload }
  | { kind: ScheduledActionKind.collectLink; payload: CollectLinkPayload }
);
