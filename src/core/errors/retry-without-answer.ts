import { type MonoTypeOperatorFunction, retry, throwError, timer } from 'rxjs';
import { isWithoutAnswer } from './is-without-answer';

const RETRIES = 4;
const PAUSE = 2000;

/** For what nobody would repeat by hand: sends again, after longer and longer pauses, as long as the line is to blame. */
export function retryWithoutAnswer<T>(): MonoTypeOperatorFunction<T> {
  return retry({
    count: RETRIES,
    delay: (error: unknown, attempt) => (isWithoutAnswer(error) ? timer(attempt * PAUSE) : throwError(() => error)),
  });
}
