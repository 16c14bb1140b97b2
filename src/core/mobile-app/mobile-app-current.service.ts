import { Injectable, inject } from '@angular/core';
import { type Observable, catchError, map, throwIfEmpty, timeout } from 'rxjs';
import { gatewayMessageOf } from '@core/errors/gateway-message-of';
import { InvalidAppCurrentError } from '@core/errors/invalid-app-current-error';
import { ANSWER_LIMIT } from '@core/http/answer-limit';
import { SkipInterceptorHeader } from '@core/http/skip-interceptor-header';
import { SKIP_TOKEN_INTERCEPTOR_HEADERS } from '@core/http/skip-token-interceptor-headers';
import { shareUntilDestroyed } from '@core/lib/share-until-destroyed';
import type { MobileAppCurrent } from './mobile-app-current';
import { MobileAppsApiService } from './mobile-apps-api.service';

const SKIPPED_INTERCEPTORS = [
  SkipInterceptorHeader.statusCode,
  SkipInterceptorHeader.authHeader,
  'X-Skip-ErrorNotFoundInterceptor',
  'X-Skip-ErrorBadRequestInterceptor',
  // No login is selected yet, and the handling of a refused token would wait for one.
  ...SKIP_TOKEN_INTERCEPTOR_HEADERS,
];

/** Asks for the app's record once a start; everybody gets the same answer, or the same failure. */
@Injectable()
export class MobileAppCurrentService {
  private readonly api = inject(MobileAppsApiService);

  readonly mobileAppCurrent$: Observable<MobileAppCurrent> = this.api
    .getMobileAppCurrent$({ ignoreInterceptors: SKIPPED_INTERCEPTORS })
    .pipe(
      timeout(ANSWER_LIMIT),
      catchError((error: unknown) => {
        throw new InvalidAppCurrentError('Loading app environment failed.', { errorMessage: gatewayMessageOf(error) });
      }),
      map((record) => record ?? failForEmptyAnswer()),
      throwIfEmpty(failForEmptyAnswer),
      shareUntilDestroyed(),
    );
}

function failForEmptyAnswer(): never {
  throw new InvalidAppCurrentError('Loading app environment failed, empty data returned.');
}
