/** For requests whose caller deals with every refusal itself: no toast, no error page, and the failure reaches the caller. */
export const SKIP_ERROR_INTERCEPTOR_HEADERS: readonly string[] = [
  'X-Skip-ErrorBadRequestInterceptor',
  'X-Skip-ErrorNotFoundInterceptor',
  'X-Skip-ErrorMethodNotAllowedInterceptor',
  'X-Skip-ErrorConflictInterceptor',
  'X-Skip-ErrorUnprocessableEntityInterceptor',
  'X-Skip-ErrorLockedInterceptor',
  'X-Skip-ErrorTooManyAttemptsInterceptor',
];
