import type { HttpErrorResponse } from '@angular/common/http';
import { Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import { gatewayErrorOf } from '@core/errors/gateway-error';
import { StatusCodeErrorInterceptor } from './status-code-error.interceptor';

@Injectable({ providedIn: 'root' })
export class ErrorConflictInterceptor extends StatusCodeErrorInterceptor {
  readonly interceptorName = 'X-Skip-ErrorConflictInterceptor';
  readonly httpStatusCode = 409;

  /** The message may be a translation key; a text that is none comes back unchanged. */
  handleError(error: HttpErrorResponse): Observable<never> {
    const { type, message } = gatewayErrorOf(error);
    this.toasts.error(
      this.translations.translate('shared/labels.fail.val', { type }),
      message && this.translations.translate(message),
    );
    return this.emptyResponse;
  }
}
