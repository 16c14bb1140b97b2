import { Injectable } from '@angular/core';
import { ERROR_PAGE_URLS } from '@core/errors/error-page-urls';
import { OutageErrorInterceptor } from './outage-error.interceptor';

@Injectable({ providedIn: 'root' })
export class ErrorMaintenanceInterceptor extends OutageErrorInterceptor {
  readonly interceptorName = 'X-Skip-ErrorMaintenanceInterceptor';
  readonly httpStatusCode = 503;
  override readonly errorType = 'Maintenance';
  protected readonly errorPageUrl = ERROR_PAGE_URLS.maintenance;
  protected readonly title = 'shared.errors.pages/maintenance.val';
}
