import { HttpErrorResponse } from '@angular/common/http';
import { ErrorHandler, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { ToastService } from '@core/platform/toast.service';
import { gatewayMessageOf } from './gateway-message-of';
import { isWithoutAnswer } from './is-without-answer';
import { isTold } from './told-failures';

/**
 * For changes that have failed for good. Most refusals have shown themselves; a lost connection and a refusal that no
 * interceptor knows give no sign, and the screen looks as if nobody had sent anything. To be called where `inject` works.
 */
export function tellsFailures(): (failure: unknown) => void {
  const errorHandler = inject(ErrorHandler);
  const toasts = inject(ToastService);
  const translations = inject(TranslocoService);
  return (failure) => {
    errorHandler.handleError(failure);
    const isUnanswered = isWithoutAnswer(failure);
    if (isTold(failure) || !(isUnanswered || failure instanceof HttpErrorResponse)) return;
    toasts.error(
      translations.translate('shared/labels.fail.val'),
      gatewayMessageOf(failure) ??
        (isUnanswered ? translations.translate('modules.club_manager/hints.no_answer.val') : null),
    );
  };
}
