import type { HttpEvent } from '@angular/common/http';
import { type Observable, throwError } from 'rxjs';
import { SharedErrorHandling } from './shared-error-handling';
import { StatusCodeErrorInterceptor } from './status-code-error.interceptor';

/** Requests that are refused together are dealt with once, and share the outcome. */
export abstract class SharedStatusCodeErrorInterceptor extends StatusCodeErrorInterceptor {
  private readonly sharedHandling = new SharedErrorHandling<HttpEvent<unknown>>();

  protected override catchError(...[error, request, next]: CatchErrorArguments): Observable<HttpEvent<unknown>> {
    if (!this.shouldCatchError(error)) return throwError(() => error);
    return this.sharedHandling.handleWithCache(() => this.handleError(error, request, next));
  }
}

type CatchErrorArguments = Parameters<StatusCodeErrorInterceptor['catchError']>;
