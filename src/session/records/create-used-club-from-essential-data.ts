import { Club } from '@core/records/club';
import { buildIdentifiersApiEnvironment } from './build-api-environment';
import type { ClubIdentifiers } from './club-reference';
import { UsedClub } from './used-club';

export interface UsedClubData extends ClubIdentifiers {
  clubEssentialData: Club;
}

/** The pairing of a club that a look-up has found. */
export function createUsedClubFromEssentialData({ clubEssentialData, ...identifiers }: UsedClubData): UsedClub {
  const { id, uuid, name, domain_name, ui_settings, name_extra, configuration } = clubEssentialData;
  return new UsedClub({
    club: new Club({ id, uuid, name, domain_name, ui_settings, name_extra, configuration }),
    apiEnvironment: buildIdentifiersApiEnvironment(identifiers),
  });
}
