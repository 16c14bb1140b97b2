import { type HttpErrorResponse, type HttpEvent, type HttpRequest, HttpResponse } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { type Observable, of } from 'rxjs';
import { ERROR_PAGE_URLS } from '@core/errors/error-page-urls';
import { gatewayErrorOf } from '@core/errors/gateway-error';
import { isChange } from './is-change';
import { StatusCodeErrorInterceptor } from './status-code-error.interceptor';

@Injectable({ providedIn: 'root' })
export class ErrorNotFoundInterceptor extends StatusCodeErrorInterceptor {
  readonly interceptorName = 'X-Skip-ErrorNotFoundInterceptor';
  readonly httpStatusCode = 404;

  /**
   * A missing picture or session leaves the page usable. What is gone needs no deletion: the answer to a first attempt got
   * lost, and the browser has sent it again by itself, or somebody else was faster.
   */
  handleError(error: HttpErrorResponse, request: HttpRequest<unknown>): Observable<HttpEvent<unknown>> {
    if (request.method === 'DELETE') return of(new HttpResponse({ status: 204, headers: error.headers }));
    if (isChange(request)) {
      const message = gatewayErrorOf(error).message;
      this.showFailure(message || this.translations.translate('shared.errors/labels.page_not_found.desc'));
      this.navigation.missed$.next();
    } else if (!/\/(images|auth)/.test(error.url ?? '')) this.navigation.open(ERROR_PAGE_URLS.notFound);
    return this.emptyResponse;
  }
}
