import {
  HttpErrorResponse,
  type HttpEvent,
  type HttpHandler,
  type HttpInterceptor,
  type HttpRequest,
} from '@angular/common/http';
import { Injectable } from '@angular/core';
import { type Observable, throwError, timeout } from 'rxjs';
import { isChange } from './is-change';

/** Milliseconds without a sign of an answer. An iPhone gives up by itself then; other phones would wait for minutes. */
export const SILENCE_LIMIT = 60_000;

/**
 * When the gateway falls silent in the middle of a read, whoever waits can try again, instead of looking at a page that
 * never comes. A change may have been heard, so its answer is waited for as long as the phone does.
 */
@Injectable({ providedIn: 'root' })
export class AnswerLimitInterceptor implements HttpInterceptor {
  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    if (isChange(request)) return next.handle(request);
    const { url } = request;
    // A long answer on a slow line isn't silent.
    return next.handle(request.clone({ reportProgress: true })).pipe(
      timeout({
        each: SILENCE_LIMIT,
        with: () => throwError(() => new HttpErrorResponse({ status: 0, statusText: 'No answer', url })),
      }),
    );
  }
}
