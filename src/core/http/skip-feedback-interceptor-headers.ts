import { SKIP_ERROR_INTERCEPTOR_HEADERS } from './skip-error-interceptor-headers';
import { SkipInterceptorHeader } from './skip-interceptor-header';

/** For requests in the background: no toast, error page or loading indicator, whatever the gateway answers. */
export const SKIP_FEEDBACK_INTERCEPTOR_HEADERS: readonly string[] = [
  SkipInterceptorHeader.statusCode,
  ...SKIP_ERROR_INTERCEPTOR_HEADERS,
  SkipInterceptorHeader.loading,
  'X-Skip-ErrorServerInternalErrorInterceptor',
  'X-Skip-ErrorMaintenanceInterceptor',
  'X-Skip-ErrorNoAnswerInterceptor',
];
