import type { ClubApiAddresses } from '@core/api/api-environment.token';
import type { UsedClub } from './used-club';

/** Names a club to a gateway. Without an environment type the default gateway is asked. */
export interface ClubIdentifiers {
  clubId: number;
  clubUUID: string;
  environmentType?: string | null;
}

/** Names a club by its own web address, such as the text of a scanned pairing code. */
export interface ClubAddress {
  clubFallbackUrl: string;
  /** Whose address it is, where that is known. */
  clubUUID?: string;
}

export type ClubReference = ClubIdentifiers | ClubAddress;

export function hasClubFallbackUrl(reference: ClubReference): reference is ClubAddress {
  return 'clubFallbackUrl' in reference && !!reference.clubFallbackUrl;
}

export function isIdentifiersApiEnvironment<T extends Partial<ClubApiAddresses>>(
  environment: T | null | undefined,
): environment is T & ClubIdentifiers {
  return !!environment?.clubId && !!environment.clubUUID;
}

/** How a gateway knows the club; an old pairing by web address holds the identifiers in the club's record only. */
export function clubIdentifiersOf({ club, apiEnvironment }: UsedClub): ClubIdentifiers {
  if (!isIdentifiersApiEnvironment(apiEnvironment)) return { clubId: club.id, clubUUID: club.uuid };
  const { clubId, clubUUID, environmentType } = apiEnvironment;
  return { clubId, clubUUID, environmentType };
}
