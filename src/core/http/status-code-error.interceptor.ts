import { HttpErrorResponse, type HttpEvent, type HttpHandler, type HttpRequest } from '@angular/common/http';
import { ErrorHandler, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { EMPTY, type Observable, catchError, throwError } from 'rxjs';
import { gatewayErrorOf } from '@core/errors/gateway-error';
import { ToastService } from '@core/platform/toast.service';
import { BaseInterceptor } from './base-interceptor';
import { FailureNavigationService } from './failure-navigation.service';
import { QUIET_REQUEST_HEADERS } from './quiet-request';

/** Deals with the refusals of one status, and of one error type if it names one. */
export abstract class StatusCodeErrorInterceptor extends BaseInterceptor {
  abstract readonly httpStatusCode: number;
  readonly errorType: string | null = null;

  /**
   * The end of a request whose failure the user has been told about: no value, so that nobody takes it for a success,
   * and no error, so that nobody tells them again.
   */
  protected readonly emptyResponse: Observable<never> = EMPTY;
  protected readonly toasts = inject(ToastService);
  protected readonly translations = inject(TranslocoService);
  protected readonly navigation = inject(FailureNavigationService);
  protected readonly errorHandler = inject(ErrorHandler);

  /** Gives what the caller gets in place of the refusal. */
  abstract handleError(
    error: HttpErrorResponse,
    request: HttpRequest<unknown>,
    next: HttpHandler,
  ): Observable<HttpEvent<unknown>>;

  protected override handle(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    const isFeedback = QUIET_REQUEST_HEADERS.includes(this.interceptorName);
    const askingPage = this.navigation.currentPage;
    return next
      .handle(request)
      .pipe(
        catchError((error: unknown) =>
          isFeedback && this.navigation.isLeftToReader(request, askingPage)
            ? throwError(() => error)
            : this.catchError(error, request, next),
        ),
      );
  }

  shouldCatchError(error: unknown): error is HttpErrorResponse {
    return (
      error instanceof HttpErrorResponse &&
      error.status === this.httpStatusCode &&
      (this.errorType === null || this.errorType === gatewayErrorOf(error).type)
    );
  }

  protected catchError(
    error: unknown,
    request: HttpRequest<unknown>,
    next: HttpHandler,
  ): Observable<HttpEvent<unknown>> {
    return this.shouldCatchError(error) ? this.handleError(error, request, next) : throwError(() => error);
  }

  /** "This didn't go right", and what the gateway says about it. */
  protected showFailure(message?: string | null): void {
    this.toasts.error(this.translations.translate('shared/labels.fail.val'), message);
  }
}
