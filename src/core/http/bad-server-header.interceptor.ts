import { isPlatformBrowser } from '@angular/common';
import { HttpErrorResponse, type HttpHandler, type HttpRequest, HttpResponse } from '@angular/common/http';
import { Injectable, PLATFORM_ID, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { tap } from 'rxjs';
import { SUPPORTED_SERVER_HEADERS } from '@core/api/supported-server-headers.token';
import { BadServerError } from '@core/errors/bad-server-error';
import { ERROR_PAGE_URLS } from '@core/errors/error-page-urls';
import { failuresOnErrorPages, toldFailures } from '@core/errors/told-failures';
import { ToastService } from '@core/platform/toast.service';
import { BaseInterceptor } from './base-interceptor';
import { FailureNavigationService } from './failure-navigation.service';
import { isChange } from './is-change';
import { isQuietRequest } from './quiet-request';

/**
 * Refuses the answers of other servers, such as a hotel's sign-in page that answers in the gateway's place. A change that
 * went astray leaves the user where they are, with everything that they have typed.
 */
@Injectable({ providedIn: 'root' })
export class BadServerHeaderInterceptor extends BaseInterceptor {
  readonly interceptorName = 'X-Skip-ErrorBadServerHeaderInterceptor';
  private readonly navigation = inject(FailureNavigationService);
  private readonly toasts = inject(ToastService);
  private readonly translations = inject(TranslocoService);
  private readonly supportedHeaders = inject(SUPPORTED_SERVER_HEADERS);
  private readonly isActive = isPlatformBrowser(inject(PLATFORM_ID)) && this.supportedHeaders.length > 0;

  protected override handle(request: HttpRequest<unknown>, next: HttpHandler) {
    if (!this.isActive) return next.handle(request);
    const askingPage = this.navigation.currentPage;
    return next.handle(request).pipe(
      tap({
        next: (event) => event instanceof HttpResponse && this.checkServer(event, request, askingPage),
        // A web page in place of the expected record: the answer is a success, only reading it has failed.
        error: (error) =>
          error instanceof HttpErrorResponse && isSuccess(error.status) && this.checkServer(error, request, askingPage),
      }),
    );
  }

  private checkServer(
    { headers }: HttpResponse<unknown> | HttpErrorResponse,
    request: HttpRequest<unknown>,
    askingPage: string,
  ): void {
    if (this.supportedHeaders.includes(headers.get('Server') ?? '')) return;
    const failure = new BadServerError();
    if (!isQuietRequest(request) && !this.navigation.isLeftToReader(request, askingPage)) {
      this.tell(request);
      toldFailures.add(failure);
      if (!isChange(request)) failuresOnErrorPages.add(failure);
    }
    throw failure;
  }

  private tell(request: HttpRequest<unknown>): void {
    if (!isChange(request)) return this.navigation.open(ERROR_PAGE_URLS.badServerError);
    this.toasts.error(
      this.translations.translate('shared.errors.pages/bad_server.val'),
      this.translations.translate('shared.errors.pages/bad_server.desc'),
    );
  }
}

const isSuccess = (status: number): boolean => status >= 200 && status < 300;
