import { Injectable, Injector, inject } from '@angular/core';
import { Router } from '@angular/router';
import { AppInitializationError } from './app-initialization-error';
import { ERROR_PAGE_URLS } from './error-page-urls';
import { gatewayMessageOf } from './gateway-message-of';
import { InvalidAppCurrentError } from './invalid-app-current-error';
import type { ErrorHandlingResult, PartialErrorHandler } from './partial-error-handlers.token';
import { ROUTE_STATE_APP_INITIALIZATION_ERROR_MESSAGE } from './route-state-app-initialization-error-message';

/** Opens the start-up error page; the handlers after it report what happened. */
@Injectable({ providedIn: 'root' })
export class AppInitializationErrorHandler implements PartialErrorHandler {
  private readonly injector = inject(Injector);

  async handleError(error: unknown): Promise<ErrorHandlingResult> {
    if (error instanceof AppInitializationError) {
      await this.injector.get(Router).navigateByUrl(ERROR_PAGE_URLS.appInitializationError, {
        skipLocationChange: true,
        state: { [ROUTE_STATE_APP_INITIALIZATION_ERROR_MESSAGE]: messageOf(error.original_error) },
      });
    }
    return { isFullyHandled: false };
  }
}

/** What the gateway says about the failure, such as when a maintenance ends. */
function messageOf(cause: unknown): string | null {
  return cause instanceof InvalidAppCurrentError ? (cause.extra?.errorMessage ?? null) : gatewayMessageOf(cause);
}
