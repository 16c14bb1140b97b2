import type { HttpErrorResponse } from '@angular/common/http';
import { Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import { gatewayErrorOf } from '@core/errors/gateway-error';
import { StatusCodeErrorInterceptor } from './status-code-error.interceptor';

@Injectable({ providedIn: 'root' })
export class ErrorBadRequestInterceptor extends StatusCodeErrorInterceptor {
  readonly interceptorName = 'X-Skip-ErrorBadRequestInterceptor';
  readonly httpStatusCode = 400;

  handleError(error: HttpErrorResponse): Observable<never> {
    this.showFailure(gatewayErrorOf(error).message || this.translations.translate('shared/labels.error.val'));
    this.errorHandler.handleError(error);
    return this.emptyResponse;
  }
}
