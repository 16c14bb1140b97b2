import { isPlainRecord } from '@core/lib/is-plain-record';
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

/** Fails when the text holds anything else: a change based on a guess would overwrite what can still be saved. */
export function parseStoredClubs(text: string | null): StoredClubs {
  const entries = Object.entries((JSON.parse(text ?? 'null') ?? {}) as Record<string, StoredClubEntry>);
  if (!entries.every(([, entry]) => isPlainRecord(entry) && isPlainRecord(entry.club) && isPlainRecord(entry.users))) {
    throw new Error('[ClubManager]: The stored clubs are unreadable.');
  }
  return new Map(entries);
}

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
