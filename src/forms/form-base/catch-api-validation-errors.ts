import { EMPTY, type MonoTypeOperatorFunction, catchError, throwError } from 'rxjs';
import { ApiValidationError } from '@core/errors/api-validation-error';
import type { GlobalErrorsVisibility } from '@forms/validation/global-errors-visibility';
import type { BaseFormComponent } from './base-form.component';

/** Shows in the form what the gateway says about its fields. The call then ends without a value. */
export function catchApiValidationErrors<T>(
  form: Pick<BaseFormComponent, 'parseApiValidationErrors'> | null | undefined,
  globalErrorsVisibility?: GlobalErrorsVisibility,
): MonoTypeOperatorFunction<T> {
  return catchError((error: unknown) => {
    if (!form || !(error instanceof ApiValidationError)) return throwError(() => error);
    form.parseApiValidationErrors({ invalidFields: error.invalidFields, globalErrorsVisibility });
    return EMPTY;
  });
}
