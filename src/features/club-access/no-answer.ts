import { HttpErrorResponse } from '@angular/common/http';
import { type MonoTypeOperatorFunction, TimeoutError, timeout } from 'rxjs';

/** Milliseconds after which a hall without signal is the likelier explanation. */
const PATIENCE = 20_000;

/** The key of what to tell the user then: the connection is the trouble, not what was typed. */
export const NO_ANSWER_HINT = 'modules.club_manager/hints.no_answer.val';

/** Gives up on a silent gateway, so that the user can try again with what has been typed. */
export function whilePatient<T>(): MonoTypeOperatorFunction<T> {
  return timeout({ first: PATIENCE });
}

export function isNoAnswer(error: unknown): boolean {
  return error instanceof TimeoutError || (error instanceof HttpErrorResponse && error.status === 0);
}
