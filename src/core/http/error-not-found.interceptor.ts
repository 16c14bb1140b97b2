import type { HttpErrorResponse } from '@angular/common/http';
import { Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import { ERROR_PAGE_URLS } from '@core/errors/error-page-urls';
import { gatewayErrorOf } from '@core/errors/gateway-error';
import { StatusCodeErrorInterceptor } from './status-code-error.interceptor';

@Injectable({ providedIn: 'root' })
export class ErrorNotFoundInterceptor extends StatusCodeErrorInterceptor {
  readonly interceptorName = 'X-Skip-ErrorNotFoundInterceptor';
  readonly httpStatusCode = 404;

  /** A missing picture or session leaves the page usable. */
  handleError(error: HttpErrorResponse): Observable<never> {
    if (this.navigation.isSavingForm) {
      const message = gatewayErrorOf(error).message;
      this.showFailure(message || this.translations.translate('shared.errors/labels.page_not_found.desc'));
    } else if (!/\/(images|auth)/.test(error.url ?? '')) this.navigation.open(ERROR_PAGE_URLS.notFound);
    return this.emptyResponse;
  }
}
