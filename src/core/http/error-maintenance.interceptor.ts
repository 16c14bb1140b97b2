import type { HttpErrorResponse } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { type Observable, throwError } from 'rxjs';
import { ERROR_PAGE_URLS } from '@core/errors/error-page-urls';
import { HttpError } from '@core/errors/http-error';
import { StatusCodeErrorInterceptor } from './status-code-error.interceptor';

@Injectable({ providedIn: 'root' })
export class ErrorMaintenanceInterceptor extends StatusCodeErrorInterceptor {
  readonly interceptorName = 'X-Skip-ErrorMaintenanceInterceptor';
  readonly httpStatusCode = 503;
  override readonly errorType = 'Maintenance';

  handleError(error: HttpErrorResponse): Observable<never> {
    this.navigation.open(ERROR_PAGE_URLS.maintenance, { replaceUrl: true, skipLocationChange: true });
    return throwError(() => new HttpError(error));
  }
}
