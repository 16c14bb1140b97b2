import { UserInClubToken } from './user-in-club-token';

/** The tokens of a new login. Without an access token the user must first choose a member. */
export interface StoredTokens {
  refresh_token: UserInClubToken;
  access_token?: UserInClubToken;
}

/** Reads the answer of a login. */
export function toStoredTokens({ refresh_token, access_token }: Record<keyof StoredTokens, unknown>): StoredTokens {
  return {
    refresh_token: new UserInClubToken(refresh_token),
    ...(access_token ? { access_token: new UserInClubToken(access_token) } : {}),
  };
}
