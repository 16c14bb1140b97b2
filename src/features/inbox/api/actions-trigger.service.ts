import { ErrorHandler, Injectable, inject } from '@angular/core';
import { take } from 'rxjs';
import { DebugError } from '@core/errors/debug-error';
import { QUIET_REQUEST_HEADERS } from '@core/http/quiet-request';
import { ActionsApiService } from './actions-api.service';

@Injectable()
export class ActionsTriggerService {
  private readonly actions = inject(ActionsApiService);
  private readonly errorHandler = inject(ErrorHandler);

  /** Lets the gateway bring the member's notifications up to date. Nobody waits for it, and the user sees no failure. */
  triggerGlobalNotificationsUpdateAction(): void {
    this.actions
      .triggerAction('notifications/global_update', { ignoreInterceptors: QUIET_REQUEST_HEADERS })
      .pipe(take(1))
      .subscribe({
        error: (originalError: unknown) =>
          this.errorHandler.handleError(
            new DebugError('Triggering global notifications update failed.', { originalError }),
          ),
      });
  }
}
