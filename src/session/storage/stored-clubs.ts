import { AuthTokenKind } from '@core/platform/auth-tokens-storage';
import { UsedClub } from '@session/records/used-club';

/** The field of a stored login that names the secure-storage entry of each of its tokens. */
export const TOKEN_KEY_FIELDS = {
  [AuthTokenKind.refresh]: 'refreshTokenKey',
  [AuthTokenKind.access]: 'accessTokenKey',
} as const;

export const TOKEN_KINDS = Object.values(AuthTokenKind);

/** A login as the preferences hold it; see `LegacyStoredUser`. */
export type StoredUserEntry = Partial<Record<(typeof TOKEN_KEY_FIELDS)[AuthTokenKind], string>> &
  Partial<Record<AuthTokenKind, unknown>>;

/** A paired club as the preferences hold it. */
export interface StoredClubEntry {
  club: unknown;
  apiEnvironment: unknown;
  /** By user id. */
  users: Record<string, StoredUserEntry>;
}

/** By club UUID, in the order in which the clubs were paired. */
export type StoredClubs = Map<string, StoredClubEntry>;

export function toClubEntry(usedClub: UsedClub, users: StoredClubEntry['users']): StoredClubEntry {
  const { club, apiEnvironment } = new UsedClub(usedClub).inCreateFormat ?? {};
  return { club, apiEnvironment, users };
}

export function tokenKeysOf(clubs: StoredClubs): string[] {
  const users = [...clubs.values()].flatMap((club) => Object.values(club.users));
  return users
    .flatMap((user) => TOKEN_KINDS.map((kind) => user[TOKEN_KEY_FIELDS[kind]]))
    .filter((key) => !!key) as string[];
}
