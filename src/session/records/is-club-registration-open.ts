import type { UsedClub } from './used-club';

/** New members may register in the app itself; lower values mean elsewhere or not at all. */
const OPEN_IN_APP = 2;

export function isClubRegistrationOpen({ club }: UsedClub): boolean {
  return club.configuration?.enable_registrations === OPEN_IN_APP;
}
