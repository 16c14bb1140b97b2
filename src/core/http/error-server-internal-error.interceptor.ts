import { Injectable } from '@angular/core';
import { ERROR_PAGE_URLS } from '@core/errors/error-page-urls';
import { OutageErrorInterceptor } from './outage-error.interceptor';

@Injectable({ providedIn: 'root' })
export class ErrorServerInternalErrorInterceptor extends OutageErrorInterceptor {
  readonly interceptorName = 'X-Skip-ErrorServerInternalErrorInterceptor';
  readonly httpStatusCode = 500;
  protected readonly errorPageUrl = ERROR_PAGE_URLS.serverError;
  protected readonly title = 'shared.errors.pages/server_error.val';
}
