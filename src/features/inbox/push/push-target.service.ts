import type { UserInClubReference } from '@session/records/user-in-club-id';

/** What a tapped push message tells about its notification. */
export interface TappedNotification {
  id: number;
  /** See the gateway's notification types. */
  type: number;
  payload?: Readonly<Record<string, unknown>>;
}

/** One tap, ready to be dealt with. */
export interface TappedLogin {
  userInClubMemberId: UserInClubReference;
  notificationData: TappedNotification;
}

/** Knows which page of the app shows what a notification is about. Without one a tap opens the list of notifications. */
export abstract class PushTargetService {
  /** Null when no page of the app fits. */
  abstract resolveAddress(notification: TappedNotification): string | null;
}
