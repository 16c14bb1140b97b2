/** Names a login. A phone keeps one login a user and club at most. */
export interface UserInClubId {
  clubUUID: string;
  userId: number;
}

/** A login with the member to act for. */
export interface UserInClubMemberId extends UserInClubId {
  memberId?: number | null;
}

/** A login that the phone may not know, as push messages and links name it. */
export interface UserInClubReference extends UserInClubMemberId {
  clubId?: number | null;
}

/** Scheduled in place of a reference when the next start must open no login. */
export const EMPTY_USER_IN_CLUB = 'EMPTY_USER_IN_CLUB';

export type ScheduledUserInClub = UserInClubReference | typeof EMPTY_USER_IN_CLUB;

export function isSameUserInClubId(one: UserInClubId, other: UserInClubId): boolean {
  return one.clubUUID === other.clubUUID && one.userId === other.userId;
}

/** No member is no member, whether null or absent. */
export function isSameUserInClubMemberId(one: UserInClubMemberId, other: UserInClubMemberId): boolean {
  return isSameUserInClubId(one, other) && (one.memberId ?? null) === (other.memberId ?? null);
}

/** Only such a reference says enough to offer a login to its club. */
export function hasMemberOrClubId(reference: UserInClubReference): boolean {
  return !!reference.memberId || !!reference.clubId;
}
