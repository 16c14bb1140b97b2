import { type MonoTypeOperatorFunction, timeout } from 'rxjs';
import { ANSWER_LIMIT } from '@core/http/answer-limit';

/** The key of what to tell the user then: the connection is the trouble, not what was typed. */
export const NO_ANSWER_HINT = 'modules.club_manager/hints.no_answer.val';

/** Gives up on a silent gateway, so that the user can try again with what has been typed. */
export function whilePatient<T>(): MonoTypeOperatorFunction<T> {
  return timeout({ first: ANSWER_LIMIT });
}
