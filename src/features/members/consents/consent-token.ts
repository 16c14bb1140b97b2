/** The parameter of the confirmation page's path. */
export const CONSENT_TOKEN_PARAM = 'token';

export const CONSENT_TOKEN_PATTERN = /^[a-zA-Z0-9-]+$/;
