import type { HttpErrorResponse, HttpRequest } from '@angular/common/http';
import { type Observable, throwError } from 'rxjs';
import { gatewayErrorOf } from '@core/errors/gateway-error';
import { HttpError } from '@core/errors/http-error';
import { failuresOnErrorPages } from '@core/errors/told-failures';
import { isChange } from './is-change';
import { StatusCodeErrorInterceptor } from './status-code-error.interceptor';

/**
 * The gateway is out of order. A page that can't be read gives way to one that says so; a change that wasn't saved
 * leaves the user where they are, with everything that they have typed.
 */
export abstract class OutageErrorInterceptor extends StatusCodeErrorInterceptor {
  protected abstract readonly errorPageUrl: string;
  /** Translation key, the same as on the page. */
  protected abstract readonly title: string;

  handleError(error: HttpErrorResponse, request: HttpRequest<unknown>): Observable<never> {
    const failure = new HttpError(error);
    if (isChange(request)) {
      this.toasts.error(this.translations.translate(this.title), gatewayErrorOf(error).message);
      this.navigation.readAgain();
    } else {
      this.navigation.open(this.errorPageUrl, { replaceUrl: true, skipLocationChange: true });
      failuresOnErrorPages.add(failure);
    }
    return throwError(() => failure);
  }
}
