import { ErrorHandler, inject } from '@angular/core';
import {
  EMPTY,
  type Observable,
  catchError,
  concat,
  defer,
  filter,
  switchMap,
  take,
  tap,
  throwError,
  toArray,
} from 'rxjs';
import { isWithoutAnswer } from '@core/errors/is-without-answer';
import type { RequestConfiguration } from './request-options';

export interface Sending<T> {
  /** Gets what the request is to be sent with: a lost answer is no failure before somebody has looked. */
  send: (request: RequestConfiguration) => Observable<T>;
  /** Looks for what attempts have left behind; ends without a value when there is nothing. */
  arrived$: Observable<T>;
  /** Takes back what the browser has sent once more, or tells of it. Lists that share a record are one and the same. */
  handleCopies?: (copies: readonly T[], kept: T) => Observable<unknown>;
}

/** What the gateway says of a record that it has created. */
interface Arrived {
  id?: unknown;
  created_at?: Date | null;
  created_by_user_id?: number | null;
  author?: { user_id?: number | null } | null;
}

/** The gateway tells times in seconds. */
const SECOND = 1000;

const SENDING: RequestConfiguration = { ignoreInterceptors: ['X-Skip-ErrorNoAnswerInterceptor'] };

/**
 * For what must not be there twice. On a bad line the gateway may have done its work while the answer got lost: then what
 * has arrived counts. The gateway may also still be at work when the line breaks, so the next attempt looks before it sends.
 * A browser whose connection breaks before the answer sends the request again by itself, and the work is done once more.
 *
 *     private readonly sendOnce = sendsOnce();
 *
 *     pay = (id: number) =>
 *       this.sendOnce(id, { send: (request) => this.api.pay(id, request), arrived$: this.findPaid(id) });
 *
 * A failure without an answer has not been told to the user yet: whoever listens does so with `tellsFailures()`.
 */
export function sendsOnce(): <T>(subject: unknown, sending: Sending<T>) => Observable<T> {
  const errorHandler = inject(ErrorHandler);
  /** With the milliseconds that the last attempt has taken. */
  const doubtful = new Map<unknown, number>();

  const lookForCopies = <T>(kept: T, { arrived$, handleCopies }: Sending<T>, duration: number): void => {
    if (!handleCopies) return;
    arrived$
      .pipe(
        filter((one) => isCopy(recordsOf(one), recordsOf(kept), duration)),
        toArray(),
        filter((copies) => copies.length > 0),
        switchMap((copies) => handleCopies(copies, kept)),
      )
      .subscribe({ error: (error: unknown) => errorHandler.handleError(error) });
  };

  return (subject, sending) => {
    const { send, arrived$ } = sending;
    // A phone may set its clock while it sends, and what was written an hour ago is no copy.
    let begun = 0;
    const duration = (): number => performance.now() - begun;
    const lookAfterFailure = (failure: unknown): typeof arrived$ => {
      doubtful.set(subject, duration());
      return concat(
        arrived$.pipe(
          // After a refusal nothing can arrive any more.
          tap({ complete: () => isWithoutAnswer(failure) || doubtful.delete(subject) }),
          catchError(() => EMPTY),
        ),
        throwError(() => failure),
      );
    };
    return concat(
      defer(() => {
        begun = performance.now();
        return doubtful.has(subject) ? arrived$ : EMPTY;
      }),
      defer(() => send(SENDING)).pipe(catchError(lookAfterFailure)),
    ).pipe(
      take(1),
      tap((kept) => {
        lookForCopies(kept, sending, Math.max(duration(), doubtful.get(subject) ?? 0));
        doubtful.delete(subject);
      }),
    );
  };
}

const recordsOf = (arrived: unknown): Arrived[] => [arrived as Arrived | Arrived[]].flat();

/** A browser sends again while somebody waits for the answer. The same from another time, or by others, was meant. */
function isCopy(ones: readonly Arrived[], kept: readonly Arrived[], duration: number): boolean {
  const [[one], [original]] = [ones, kept];
  if (!original?.id || ones.some(({ id }) => kept.some((record) => record.id === id))) return false;
  return authorOf(one) === authorOf(original) && Math.abs(timeOf(one) - timeOf(original)) <= duration + SECOND;
}

/** Not a number, and so close to nothing, when the gateway doesn't say. */
const timeOf = ({ created_at }: Arrived): number => created_at?.getTime() ?? NaN;

const authorOf = ({ created_by_user_id, author }: Arrived): unknown => created_by_user_id ?? author?.user_id;
