import { isPlatformBrowser } from '@angular/common';
import { HttpErrorResponse, type HttpHandler, type HttpRequest, HttpResponse } from '@angular/common/http';
import { Injectable, PLATFORM_ID, inject } from '@angular/core';
import { tap } from 'rxjs';
import { SUPPORTED_SERVER_HEADERS } from '@core/api/supported-server-headers.token';
import { BadServerError } from '@core/errors/bad-server-error';
import { ERROR_PAGE_URLS } from '@core/errors/error-page-urls';
import { BaseInterceptor } from './base-interceptor';
import { FailureNavigationService } from './failure-navigation.service';
import { isQuietRequest } from './quiet-request';

/** Refuses the answers of other servers, such as a hotel's sign-in page that answers in the gateway's place. */
@Injectable({ providedIn: 'root' })
export class BadServerHeaderInterceptor extends BaseInterceptor {
  readonly interceptorName = 'X-Skip-ErrorBadServerHeaderInterceptor';
  private readonly navigation = inject(FailureNavigationService);
  private readonly supportedHeaders = inject(SUPPORTED_SERVER_HEADERS);
  private readonly isActive = isPlatformBrowser(inject(PLATFORM_ID)) && this.supportedHeaders.length > 0;

  protected override handle(request: HttpRequest<unknown>, next: HttpHandler) {
    if (!this.isActive) return next.handle(request);
    return next.handle(request).pipe(
      tap({
        next: (event) => event instanceof HttpResponse && this.checkServer(event, request),
        // A web page in place of the expected record: the answer is a success, only reading it has failed.
        error: (error) =>
          error instanceof HttpErrorResponse && isSuccess(error.status) && this.checkServer(error, request),
      }),
    );
  }

  private checkServer({ headers }: HttpResponse<unknown> | HttpErrorResponse, request: HttpRequest<unknown>): void {
    if (this.supportedHeaders.includes(headers.get('Server') ?? '')) return;
    if (!isQuietRequest(request)) this.navigation.open(ERROR_PAGE_URLS.badServerError);
    throw new BadServerError();
  }
}

const isSuccess = (status: number): boolean => status >= 200 && status < 300;
