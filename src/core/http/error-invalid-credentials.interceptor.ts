import type { HttpErrorResponse } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { type Observable, throwError } from 'rxjs';
import { ApiValidationError } from '@core/errors/api-validation-error';
import { gatewayErrorOf } from '@core/errors/gateway-error';
import { StatusCodeErrorInterceptor } from './status-code-error.interceptor';

@Injectable({ providedIn: 'root' })
export class ErrorInvalidCredentialsInterceptor extends StatusCodeErrorInterceptor {
  readonly interceptorName = 'X-Skip-ErrorInvalidCredentialsInterceptor';
  readonly httpStatusCode = 401;
  override readonly errorType = 'InvalidCredentials';

  handleError(error: HttpErrorResponse): Observable<never> {
    const message =
      gatewayErrorOf(error).message ||
      this.translations.translate<string>('shared.forms/errors.validation_error.title');
    this.toasts.error(message);
    return throwError(() => new ApiValidationError([{ fieldPath: 'email', validationError: message }]));
  }
}
