import { isPlainRecord } from '@core/lib/is-plain-record';
import type { PushMessageData } from '@core/platform/push-notifications.service';
import type { UserInClubReference } from '@session/records/user-in-club-id';

/** What a tapped push message tells about its notification. */
export interface TappedNotification {
  id?: number;
  /** See the gateway's notification types. */
  type?: number;
  payload?: Readonly<Record<string, unknown>>;
}

/** One tap, ready to be dealt with. */
export interface TappedLogin {
  userInClubMemberId: UserInClubReference;
  notificationData: TappedNotification;
}

/** Null for a message that doesn't say whom it is for. */
export function readPushMessage(data: PushMessageData): TappedLogin | null {
  const { club_uuid, user_id, member_id, club_id, id, type, payload } = data;
  if (!club_uuid || !user_id) return null;
  return {
    userInClubMemberId: {
      clubUUID: String(club_uuid),
      userId: Number(user_id),
      memberId: toNumber(member_id),
      clubId: toNumber(club_id),
    },
    notificationData: { id: toNumber(id), type: toNumber(type), payload: readPayload(payload) },
  };
}

const toNumber = (value: unknown) => (value ? Number(value) : undefined);

function readPayload(text: unknown): Record<string, unknown> | undefined {
  try {
    const payload: unknown = JSON.parse(String(text));
    return isPlainRecord(payload) ? payload : undefined;
  } catch {
    return undefined;
  }
}
