/**
 * For requests on which the handling of a refused token itself waits, such as those of a forced logout, and for those
 * sent before a login has been selected: a refusal reaches their caller instead of starting that handling again.
 */
export const SKIP_TOKEN_INTERCEPTOR_HEADERS: readonly string[] = [
  'X-Skip-ErrorMissingTokenInterceptor',
  'X-Skip-ErrorExpiredAccessTokenInterceptor',
  'X-Skip-ErrorExpiredRefreshTokenInterceptor',
  'X-Skip-ErrorTokenMismatchInterceptor',
  'X-Skip-ErrorWrongGuardInterceptor',
  'X-Skip-ErrorInvalidTokenSignatureInterceptor',
  'X-Skip-ErrorInvalidTokenInterceptor',
  'X-Skip-ErrorRestrictedTokenIpInterceptor',
  'X-Skip-ErrorInactiveSessionInterceptor',
  'X-Skip-ErrorInactiveUserInterceptor',
  'X-Skip-ErrorForbiddenUnauthorizedInterceptor',
  'X-Skip-ErrorNoActiveMemberInterceptor',
];
