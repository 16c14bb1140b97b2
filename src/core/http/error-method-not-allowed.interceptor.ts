import type { HttpErrorResponse } from '@angular/common/http';
import { Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import { StatusCodeErrorInterceptor } from './status-code-error.interceptor';

@Injectable({ providedIn: 'root' })
export class ErrorMethodNotAllowedInterceptor extends StatusCodeErrorInterceptor {
  readonly interceptorName = 'X-Skip-ErrorMethodNotAllowedInterceptor';
  readonly httpStatusCode = 405;

  handleError(error: HttpErrorResponse): Observable<never> {
    this.showFailure(this.translations.translate('shared/labels.error.val'));
    this.errorHandler.handleError(error);
    return this.emptyResponse;
  }
}
