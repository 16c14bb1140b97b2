import type { HttpErrorResponse } from '@angular/common/http';
import { Injectable, Injector, inject } from '@angular/core';
import { type Observable, throwError } from 'rxjs';
import { ApiValidationError } from '@core/errors/api-validation-error';
import { type GatewayError, gatewayErrorOf, invalidFieldsOf } from '@core/errors/gateway-error';
import { ProblemReport } from '@core/errors/problem-report';
import { ProblemReportingService } from '@core/errors/problem-reporting.service';
import { PROBLEMS_REPORTING_ENABLED } from '@core/errors/problems-reporting-enabled.token';
import { toldFailures } from '@core/errors/told-failures';
import type { ToastAction } from '@core/platform/toast.service';
import { StatusCodeErrorInterceptor } from './status-code-error.interceptor';

const VALIDATION_TYPES = ['ValidationError', 'ErrorValidation'];
/** The message says everything; the caller has nothing to add. */
const CLOSED_TYPES = ['ConditionsNotMet', 'LimitReached'];

@Injectable({ providedIn: 'root' })
export class ErrorUnprocessableEntityInterceptor extends StatusCodeErrorInterceptor {
  readonly interceptorName = 'X-Skip-ErrorUnprocessableEntityInterceptor';
  readonly httpStatusCode = 422;
  private readonly injector = inject(Injector);

  handleError(error: HttpErrorResponse): Observable<never> {
    const refusal = gatewayErrorOf(error);
    const type = refusal.type ?? '';
    if (VALIDATION_TYPES.includes(type)) return this.refuseFields(refusal);
    this.toasts.error(this.translations.translate('shared/labels.error.val'), refusal.message);
    toldFailures.add(error);
    return CLOSED_TYPES.includes(type) ? this.emptyResponse : throwError(() => error);
  }

  /** The form that sent the request shows each message at its field. */
  private refuseFields(refusal: GatewayError): Observable<never> {
    this.toasts.error(
      this.translations.translate('shared.forms/errors.validation_error.title'),
      refusal.message || this.translations.translate('shared.forms/errors.validation_error.desc'),
      this.createReportAction(refusal),
    );
    return throwError(() => new ApiValidationError(invalidFieldsOf(refusal)));
  }

  private createReportAction({ id }: GatewayError): ToastAction {
    return {
      name: this.translations.translate('shared.errors/actions.report_validation_error.val'),
      isAvailable$: this.injector.get(PROBLEMS_REPORTING_ENABLED)(),
      action: () =>
        this.injector.get(ProblemReportingService).reportProblem(
          new ProblemReport('New UnprocessableEntity validation error problem reported.', {
            shortcut: 'UNPROCESSABLE_ENTITY_ERROR_VALIDATION',
            http_error_response_uuid: id,
            payload: {},
          }),
        ),
    };
  }
}
