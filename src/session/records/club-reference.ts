import type { ClubApiAddresses } from '@core/api/api-environment.token';

/** Names a club to a gateway. Without an environment type the default gateway is asked. */
export interface ClubIdentifiers {
  clubId: number;
  clubUUID: string;
  environmentType?: string | null;
}

/** Names a club by its own web address, such as the text of a scanned pairing code. */
export interface ClubAddress {
  clubFallbackUrl: string;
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
