import { BadServerError } from '@core/errors/bad-server-error';
import { isPlainRecord } from '@core/lib/is-plain-record';
import { UserInClubToken } from './user-in-club-token';

/** The tokens of a new login. Without an access token the user must first choose a member. */
export interface StoredTokens {
  refresh_token: UserInClubToken;
  access_token?: UserInClubToken;
}

/** Reads the answer of a login. Without a refresh token there is none. */
export function toStoredTokens(answer: unknown): StoredTokens {
  const { refresh_token, access_token } = isPlainRecord(answer) ? answer : {};
  const refreshToken = new UserInClubToken(refresh_token);
  if (!refreshToken.token) throw new BadServerError();
  return {
    refresh_token: refreshToken,
    ...(access_token ? { access_token: new UserInClubToken(access_token) } : {}),
  };
}
