import { LegacyStoredUser } from './legacy-stored-user';
import type { UserInClub } from './user-in-club';

export function toStoredUser({ user, refresh_token, access_token, member_id }: UserInClub): LegacyStoredUser {
  return new LegacyStoredUser({ id: user.id, email: user.email, refresh_token, access_token, member_id });
}
