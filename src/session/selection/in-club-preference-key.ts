import type { CurrentSession } from '@session/records/current-session';
import type { UserInClubId } from '@session/records/user-in-club-id';

/**
 * The keys of preferences that belong to one club begin so: the ids of users and members are the clubs' own, and the same
 * numbers may mean somebody else in another one. They go when the phone leaves the club.
 */
export function inClubPreferenceKey(name: string, clubUUID = ''): string {
  return `${name}::${clubUUID}::`;
}

/** What somebody has written, chosen or looked for begins so: two parents may share a phone. It goes with their logout. */
export function ownPreferenceKey(name: string, { clubUUID, userId }: Partial<UserInClubId>): string {
  return `${inClubPreferenceKey(name, clubUUID)}${userId}::`;
}

/** The same, apart for every member for whom they act. */
export function memberPreferenceKey(name: string, session: CurrentSession | null): string {
  const { club, user, active_member } = session ?? {};
  return ownPreferenceKey(name, { clubUUID: club?.uuid, userId: user?.id }) + active_member?.id;
}

export function isPreferenceOfClub(key: string, clubUUID: string): boolean {
  return key.includes(inClubPreferenceKey('', clubUUID));
}

export function isPreferenceOfLogin(key: string, login: UserInClubId): boolean {
  return key.includes(ownPreferenceKey('', login));
}
