import { HTTP_INTERCEPTORS, type HttpInterceptor } from '@angular/common/http';
import type { Provider, Type } from '@angular/core';
import { AcceptLanguageInterceptor } from './accept-language.interceptor';
import { AnswerLimitInterceptor } from './answer-limit.interceptor';
import { AppIdInterceptor } from './app-id.interceptor';
import { BadServerHeaderInterceptor } from './bad-server-header.interceptor';
import { ErrorBadRequestInterceptor } from './error-bad-request.interceptor';
import { ErrorConflictInterceptor } from './error-conflict.interceptor';
import { ErrorExpiredAccessTokenInterceptor } from './error-expired-access-token.interceptor';
import { ErrorExpiredRefreshTokenInterceptor } from './error-expired-refresh-token.interceptor';
import { ErrorForbiddenUnauthorizedInterceptor } from './error-forbidden-unauthorized.interceptor';
import { ErrorInactiveSessionInterceptor } from './error-inactive-session.interceptor';
import { ErrorInactiveUserInterceptor } from './error-inactive-user.interceptor';
import { ErrorInvalidCredentialsInterceptor } from './error-invalid-credentials.interceptor';
import { ErrorInvalidTokenSignatureInterceptor } from './error-invalid-token-signature.interceptor';
import { ErrorInvalidTokenInterceptor } from './error-invalid-token.interceptor';
import { ErrorLockedInterceptor } from './error-locked.interceptor';
import { ErrorMaintenanceInterceptor } from './error-maintenance.interceptor';
import { ErrorMethodNotAllowedInterceptor } from './error-method-not-allowed.interceptor';
import { ErrorMissingTokenInterceptor } from './error-missing-token.interceptor';
import { ErrorNoActiveMemberInterceptor } from './error-no-active-member.interceptor';
import { ErrorNoAnswerInterceptor } from './error-no-answer.interceptor';
import { ErrorNotFoundInterceptor } from './error-not-found.interceptor';
import { ErrorRestrictedTokenIpInterceptor } from './error-restricted-token-ip.interceptor';
import { ErrorServerInternalErrorInterceptor } from './error-server-internal-error.interceptor';
import { ErrorTokenMismatchInterceptor } from './error-token-mismatch.interceptor';
import { ErrorTooManyAttemptsInterceptor } from './error-too-many-attempts.interceptor';
import { ErrorUnprocessableEntityInterceptor } from './error-unprocessable-entity.interceptor';
import { ErrorWrongGuardInterceptor } from './error-wrong-guard.interceptor';
import { GatewayInterceptor } from './gateway.interceptor';
import { LoadingInterceptor } from './loading.interceptor';
import { SuccessToastInterceptor } from './success-toast.interceptor';
import { UserAgentInterceptor } from './user-agent.interceptor';
import { VersionHeaderInterceptor } from './version-header.interceptor';

/**
 * The interceptors behind the one that adds the authorization. A request passes them from first to last, its answer
 * from last to first; an interceptor that sends a request again reaches only those after it.
 */
export const INTERCEPTOR_CHAIN: readonly Type<HttpInterceptor>[] = [
  GatewayInterceptor,
  AppIdInterceptor,
  UserAgentInterceptor,
  VersionHeaderInterceptor,
  ErrorMissingTokenInterceptor,
  BadServerHeaderInterceptor,
  ErrorNoAnswerInterceptor,
  ErrorExpiredAccessTokenInterceptor,
  ErrorExpiredRefreshTokenInterceptor,
  ErrorTokenMismatchInterceptor,
  ErrorWrongGuardInterceptor,
  ErrorInvalidTokenSignatureInterceptor,
  ErrorInvalidTokenInterceptor,
  ErrorRestrictedTokenIpInterceptor,
  ErrorInactiveSessionInterceptor,
  ErrorInactiveUserInterceptor,
  ErrorForbiddenUnauthorizedInterceptor,
  ErrorNoActiveMemberInterceptor,
  ErrorMaintenanceInterceptor,
  ErrorServerInternalErrorInterceptor,
  ErrorBadRequestInterceptor,
  ErrorNotFoundInterceptor,
  ErrorMethodNotAllowedInterceptor,
  ErrorConflictInterceptor,
  ErrorUnprocessableEntityInterceptor,
  ErrorLockedInterceptor,
  ErrorInvalidCredentialsInterceptor,
  SuccessToastInterceptor,
  LoadingInterceptor,
  ErrorTooManyAttemptsInterceptor,
  AcceptLanguageInterceptor,
  AnswerLimitInterceptor,
];

/** The chain, begun with the interceptors given. Needs an HTTP client that takes its interceptors from the injector. */
export function provideInterceptorChain(...first: readonly Type<HttpInterceptor>[]): Provider[] {
  return [...first, ...INTERCEPTOR_CHAIN].map((interceptor) => ({
    provide: HTTP_INTERCEPTORS,
    useExisting: interceptor,
    multi: true,
  }));
}
