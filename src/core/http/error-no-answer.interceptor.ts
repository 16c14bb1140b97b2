import { HttpErrorResponse, type HttpRequest } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { type Observable, take, throwError } from 'rxjs';
import { toldFailures } from '@core/errors/told-failures';
import { isChange } from './is-change';
import { StatusCodeErrorInterceptor } from './status-code-error.interceptor';

/** What a proxy says when the gateway behind it is silent. */
const NO_ANSWER_STATUSES = [0, 502, 503, 504];

/**
 * A change that nobody has heard: the user learns that it isn't saved, and stays with what they have typed. Whoever reads
 * shows "Try again" in its place.
 */
@Injectable({ providedIn: 'root' })
export class ErrorNoAnswerInterceptor extends StatusCodeErrorInterceptor {
  readonly interceptorName = 'X-Skip-ErrorNoAnswerInterceptor';
  readonly httpStatusCode = 0;

  override shouldCatchError(error: unknown): error is HttpErrorResponse {
    return error instanceof HttpErrorResponse && NO_ANSWER_STATUSES.includes(error.status);
  }

  handleError(error: HttpErrorResponse, request: HttpRequest<unknown>): Observable<never> {
    if (isChange(request)) {
      // A start without a line fails before its texts are there.
      this.translations
        .selectTranslate<string>('modules.club_manager/hints.no_answer.val')
        .pipe(take(1))
        .subscribe((message) => this.showFailure(message));
      toldFailures.add(error);
      this.navigation.readAgain();
    }
    return throwError(() => error);
  }
}
