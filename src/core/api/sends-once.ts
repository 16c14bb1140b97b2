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
import type { RequestConfiguration } from './request-options';

export interface Sending<T> {
  /** Gets what the request is to be sent with: a lost answer is no failure before somebody has looked. */
  send: (request: RequestConfiguration) => Observable<T>;
  /** Looks for what attempts have left behind; ends without a value when there is nothing. */
  arrived$: Observable<T>;
  /** Takes back what has arrived once more, or tells of it. Lists that share a record are one and the same. */
  handleCopies?: (copies: readonly T[], kept: T) => Observable<unknown>;
}

/** Milliseconds within which copies follow each other. What stood there before was meant, also when it says the same. */
export const COPY_MS = 60_000;

const SENDING: RequestConfiguration = { ignoreInterceptors: ['X-Skip-ErrorNoAnswerInterceptor'] };

/**
 * For what must not be there twice. On a bad line the gateway may have done its work while the answer got lost: then what
 * has arrived counts. As long as nobody could say, the next attempt looks before it sends. A browser whose connection
 * breaks before the answer also sends the request again by itself, and the gateway does its work once more.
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
  const doubtful = new Set<unknown>();

  const lookForCopies = <T>(kept: T, { arrived$, handleCopies }: Sending<T>): void => {
    const keptIds = idsOf(kept);
    // Without its number nobody can tell it from its copies.
    if (!handleCopies || !keptIds.length) return;
    arrived$
      .pipe(
        filter((one) => !idsOf(one).some((id) => keptIds.includes(id))),
        toArray(),
        filter((copies) => copies.length > 0),
        switchMap((copies) => handleCopies(copies, kept)),
      )
      .subscribe({ error: (error: unknown) => errorHandler.handleError(error) });
  };

  return (subject, sending) => {
    const { send, arrived$ } = sending;
    const lookAfterFailure = (failure: unknown): typeof arrived$ =>
      concat(
        arrived$.pipe(
          catchError(() => {
            doubtful.add(subject);
            return EMPTY;
          }),
        ),
        throwError(() => failure),
      );
    return concat(
      defer(() => (doubtful.has(subject) ? arrived$ : EMPTY)),
      defer(() => send(SENDING)).pipe(catchError(lookAfterFailure)),
    ).pipe(
      take(1),
      tap((kept) => {
        doubtful.delete(subject);
        lookForCopies(kept, sending);
      }),
    );
  };
}

const idsOf = (arrived: unknown): unknown[] =>
  ([arrived].flat() as ({ id?: unknown } | null | undefined)[]).flatMap((record) => record?.id ?? []);
