import { ErrorHandler, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { ToastService } from '@core/platform/toast.service';
import { HttpError } from './http-error';
import { isWithoutAnswer } from './is-without-answer';
import { toldFailures } from './told-failures';

/**
 * For changes that have failed for good. Refusals have shown themselves; a lost connection gives no sign, and the screen
 * looks as if nobody had sent anything. To be called where `inject` works.
 */
export function tellsFailures(): (failure: unknown) => void {
  const errorHandler = inject(ErrorHandler);
  const toasts = inject(ToastService);
  const translations = inject(TranslocoService);
  return (failure) => {
    errorHandler.handleError(failure);
    const isTold = failure instanceof HttpError || toldFailures.has(failure as object);
    if (!isWithoutAnswer(failure) || isTold) return;
    toasts.error(
      translations.translate('shared/labels.fail.val'),
      translations.translate('modules.club_manager/hints.no_answer.val'),
    );
  };
}
