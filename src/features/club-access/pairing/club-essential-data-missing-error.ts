import { ClubLookupError } from '@session/club-gateway/club-lookup-error';

/** The club exists, but its gateway doesn't tell what the phone needs to know of it. */
export class ClubEssentialDataMissingError extends ClubLookupError {}
