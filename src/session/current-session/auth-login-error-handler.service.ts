import { HttpErrorResponse, HttpStatusCode } from '@angular/common/http';
import { ErrorHandler, Injectable, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { ApiValidationError } from '@core/errors/api-validation-error';
import { DebugError } from '@core/errors/debug-error';
import { gatewayErrorOf } from '@core/errors/gateway-error';
import { gatewayMessageOf } from '@core/errors/gateway-message-of';
import { isWithoutAnswer } from '@core/errors/is-without-answer';
import { HttpError } from '@core/errors/http-error';
import { ToastService } from '@core/platform/toast.service';

/** What browsers say after they have translated the page and broken it. */
const TRANSLATED_PAGE = /the object does not support the operation or argument/i;

/** Tells the user why a login has failed. */
@Injectable({ providedIn: 'root' })
export class AuthLoginErrorHandlerService {
  private readonly toasts = inject(ToastService);
  private readonly translations = inject(TranslocoService);
  private readonly errorHandler = inject(ErrorHandler);

  handleAuthLoginError(error: unknown, email?: string): void {
    // The form shows these at its fields.
    if (error instanceof ApiValidationError) return;

    const answer = error instanceof HttpError ? error.originalError : error;
    const isAnswer = answer instanceof HttpErrorResponse;
    const message = isAnswer ? gatewayMessageOf(answer) : textOf(error);
    if (isAnswer && answer.status === HttpStatusCode.Unauthorized) {
      return this.showFailure(
        message ?? this.translations.translate('modules.auth/validators.labels.login_failed.title'),
      );
    }
    if (isWithoutAnswer(error)) {
      return this.showFailure(
        gatewayMessageOf(error) ?? this.translations.translate('modules.club_manager/hints.no_answer.val'),
      );
    }
    if (TRANSLATED_PAGE.test(textOf(error))) {
      return this.showFailure(
        this.translations.translate('modules.auth/validators.labels.login_failed_auto_translate_error.desc'),
      );
    }
    this.showFailure(message && this.translations.translate(message));
    if (isAnswer && isThrottled(answer)) return;
    const report = 'Login failed because of unexpected error';
    this.errorHandler.handleError(new DebugError(report, { user: email, originalError: error }));
  }

  private showFailure(message: string | null): void {
    this.toasts.error(this.translations.translate('modules.auth/validators.labels.login_failed.desc'), message);
  }
}

function textOf(error: unknown): string {
  return error instanceof Error || error instanceof HttpErrorResponse ? error.message : '';
}

function isThrottled(answer: HttpErrorResponse): boolean {
  return answer.status === HttpStatusCode.Locked && gatewayErrorOf(answer).type === 'Throttle';
}
