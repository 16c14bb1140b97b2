import type { HttpRequest } from '@angular/common/http';
import type { RequestConfiguration } from '@core/api/request-options';
import { SKIP_FEEDBACK_INTERCEPTOR_HEADERS } from './skip-feedback-interceptor-headers';

/** Names of the skip headers of a quiet request; see `QUIET_REQUEST`. */
export const QUIET_REQUEST_HEADERS: readonly string[] = [
  ...SKIP_FEEDBACK_INTERCEPTOR_HEADERS,
  'X-Skip-ErrorForbiddenUnauthorizedInterceptor',
];

/**
 * For questions that nobody asked: badges, counts, pictures, adverts, reloads in the background. Whatever the gateway
 * answers opens neither a toast nor a page and reaches the caller. Only a refused token is dealt with as ever.
 */
export const QUIET_REQUEST: RequestConfiguration = { ignoreInterceptors: QUIET_REQUEST_HEADERS };

/** For interceptors that act in front of the user and still stand before those that the headers name. */
export function isQuietRequest({ headers }: HttpRequest<unknown>): boolean {
  return QUIET_REQUEST_HEADERS.every((name) => headers.has(name));
}
