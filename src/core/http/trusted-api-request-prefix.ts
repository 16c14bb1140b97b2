/** An address that begins with it counts as one of the selected club's API, wherever it leads. */
export const TRUSTED_API_REQUEST_PREFIX = 'QOR_TRUST_API_REQUEST:';
