import type { HttpErrorResponse } from '@angular/common/http';
import { Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import { ERROR_PAGE_URLS } from '@core/errors/error-page-urls';
import { StatusCodeErrorInterceptor } from './status-code-error.interceptor';

@Injectable({ providedIn: 'root' })
export class ErrorNotFoundInterceptor extends StatusCodeErrorInterceptor {
  readonly interceptorName = 'X-Skip-ErrorNotFoundInterceptor';
  readonly httpStatusCode = 404;

  /** A missing picture or session leaves the page usable. */
  handleError({ url }: HttpErrorResponse): Observable<never> {
    if (!/\/(images|auth)/.test(url ?? '')) this.navigation.open(ERROR_PAGE_URLS.notFound);
    return this.emptyResponse;
  }
}
