import { HttpErrorResponse } from '@angular/common/http';
import { type MonoTypeOperatorFunction, TimeoutError, timeout } from 'rxjs';
import { ANSWER_LIMIT } from '@core/http/answer-limit';

/** The key of what to tell the user then: the connection is the trouble, not what was typed. */
export const NO_ANSWER_HINT = 'modules.club_manager/hints.no_answer.val';

/** No connection, or what a proxy says when the gateway behind it is silent. */
const NO_ANSWER_STATUSES = [0, 502, 504];

/** Gives up on a silent gateway, so that the user can try again with what has been typed. */
export function whilePatient<T>(): MonoTypeOperatorFunction<T> {
  return timeout({ first: ANSWER_LIMIT });
}

export function isNoAnswer(error: unknown): boolean {
  return (
    error instanceof TimeoutError || (error instanceof HttpErrorResponse && NO_ANSWER_STATUSES.includes(error.status))
  );
}
