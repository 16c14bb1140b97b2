import type { HttpErrorResponse, HttpRequest } from '@angular/common/http';
import { Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import { DebugError } from '@core/errors/debug-error';
import { gatewayErrorOf } from '@core/errors/gateway-error';
import { isChange } from './is-change';
import { SharedStatusCodeErrorInterceptor } from './shared-status-code-error.interceptor';

@Injectable({ providedIn: 'root' })
export class ErrorForbiddenUnauthorizedInterceptor extends SharedStatusCodeErrorInterceptor {
  readonly interceptorName = 'X-Skip-ErrorForbiddenUnauthorizedInterceptor';
  readonly httpStatusCode = 403;
  override readonly errorType = 'Unauthorized';

  handleError(error: HttpErrorResponse, request: HttpRequest<unknown>): Observable<never> {
    const text = isChange(request)
      ? 'modules.auth/labels.change_not_permitted.val'
      : 'modules.auth/labels.page_not_accessible.val';
    this.showFailure(gatewayErrorOf(error).message || this.translations.translate(text));
    this.errorHandler.handleError(new DebugError('New 403 Unauthorized error caught.', { original_error: error }));
    if (!isChange(request)) this.navigation.open('/');
    return this.emptyResponse;
  }
}
