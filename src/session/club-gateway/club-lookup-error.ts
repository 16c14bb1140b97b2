export class ClubLookupError extends Error {}

/** No club has this code. The message is the gateway's, empty without one. */
export class ClubNotFoundError extends ClubLookupError {}
