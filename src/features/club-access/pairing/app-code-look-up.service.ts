import { ErrorHandler, Injectable, inject } from '@angular/core';
import { EMPTY, type Observable, catchError, of } from 'rxjs';
import { DebugError } from '@core/errors/debug-error';
import { gatewayMessageOf } from '@core/errors/gateway-message-of';
import { isWithoutAnswer } from '@core/errors/is-without-answer';
import { ToastService } from '@core/platform/toast.service';
import { TranslocoService } from '@jsverse/transloco';
import type { ClubEssentialData } from '@session/club-gateway/club-api-validity.service';
import { ClubNotFoundError } from '@session/club-gateway/club-lookup-error';
import { ClubManagerActionsService } from '../club-manager-actions.service';
import { FailureToastsService } from '../failure-toasts.service';
import { NO_ANSWER_HINT } from '../no-answer';
import { ClubEssentialDataMissingError } from './club-essential-data-missing-error';

/** Finds the club of a code, and tells the user why there is none. */
@Injectable({ providedIn: 'root' })
export class AppCodeLookUpService {
  private readonly actions = inject(ClubManagerActionsService);
  private readonly failureToasts = inject(FailureToastsService);
  private readonly toasts = inject(ToastService);
  private readonly translations = inject(TranslocoService);
  private readonly errorHandler = inject(ErrorHandler);

  /** No value as long as another code or another try may help, null when neither will. */
  findClub(appCode: string): Observable<ClubEssentialData | null> {
    return this.actions.loadClubByAppCode({ appCode }).pipe(
      catchError((error: unknown) => {
        if (error instanceof ClubNotFoundError)
          return this.explain(error.message, 'modules.club_manager/new_club.hints.club_does_not_exists.val');
        if (isWithoutAnswer(error)) return this.explain(gatewayMessageOf(error), NO_ANSWER_HINT);
        if (error instanceof ClubEssentialDataMissingError) {
          this.report('Failed to load club essential data when adding club by app_code.', error, appCode);
          this.failureToasts.error('modules.club_manager/new_club.hints.club_data_missing.val');
          return EMPTY;
        }
        this.report('Failed to add club by app_code for unknown reason.', error);
        this.failureToasts.error();
        return of(null);
      }),
    );
  }

  /** In the words of the gateway, if it has any. */
  private explain(message: string | null, hint: string): Observable<never> {
    this.toasts.error(
      this.translations.translate('shared/labels.fail.val'),
      message || this.translations.translate(hint),
    );
    return EMPTY;
  }

  private report(message: string, original_error: unknown, app_code?: string): void {
    this.errorHandler.handleError(new DebugError(message, { original_error, ...(app_code && { app_code }) }));
  }
}
