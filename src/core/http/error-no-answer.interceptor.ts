import { HttpErrorResponse, type HttpRequest, HttpStatusCode } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { type Observable, take, throwError } from 'rxjs';
import { gatewayMessageOf } from '@core/errors/gateway-message-of';
import { isWithoutAnswer } from '@core/errors/is-without-answer';
import { toldFailures } from '@core/errors/told-failures';
import { isChange } from './is-change';
import { StatusCodeErrorInterceptor } from './status-code-error.interceptor';

/**
 * A change that nobody has heard: the user learns that it isn't saved, and stays with what they have typed. Whoever reads
 * shows "Try again" in its place.
 */
@Injectable({ providedIn: 'root' })
export class ErrorNoAnswerInterceptor extends StatusCodeErrorInterceptor {
  readonly interceptorName = 'X-Skip-ErrorNoAnswerInterceptor';
  readonly httpStatusCode = 0;

  override shouldCatchError(error: unknown): error is HttpErrorResponse {
    return error instanceof HttpErrorResponse && isWithoutAnswer(error) && !isToldElsewhere(error);
  }

  handleError(error: HttpErrorResponse, request: HttpRequest<unknown>): Observable<never> {
    if (isChange(request)) {
      // A start without a line fails before its texts are there.
      this.translations
        .selectTranslate<string>('modules.club_manager/hints.no_answer.val')
        .pipe(take(1))
        .subscribe((message) => this.showFailure(gatewayMessageOf(error) ?? message));
      toldFailures.add(error);
      this.navigation.readAgain();
    }
    return throwError(() => error);
  }
}

/** Callers explain what comes too often. What nobody can read may come from another server, and is told as that then. */
const isToldElsewhere = ({ status }: HttpErrorResponse): boolean =>
  status === HttpStatusCode.TooManyRequests || (status >= 200 && status < 300);
