import type { LegacyStoredUser } from './legacy-stored-user';
import type { UsedClub } from './used-club';
import { UserInClub } from './user-in-club';

export function toUserInClub(user: LegacyStoredUser, { club, apiEnvironment }: UsedClub): UserInClub {
  const { id, email, refresh_token, access_token, member_id } = user;
  return new UserInClub({ club, apiEnvironment, user: { id, email }, refresh_token, access_token, member_id });
}
