import { EMPTY, type Observable, catchError, concat, defer, take, tap, throwError } from 'rxjs';

export interface Sending<T> {
  send$: Observable<T>;
  /** Looks for what an attempt has left behind; ends without a value when there is nothing. */
  arrived$: Observable<T>;
}

/**
 * For what must not be there twice. On a bad line the gateway may have done its work while the answer got lost: then what
 * has arrived counts. As long as nobody could say, the next attempt looks before it sends.
 *
 *     private readonly sendOnce = sendsOnce();
 *
 *     pay = (id: number) => this.sendOnce(id, { send$: this.api.pay(id), arrived$: this.findPaid(id) });
 */
export function sendsOnce(): <T>(subject: unknown, sending: Sending<T>) => Observable<T> {
  const doubtful = new Set<unknown>();
  return (subject, { send$, arrived$ }) => {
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
      send$.pipe(catchError(lookAfterFailure)),
    ).pipe(
      take(1),
      tap(() => doubtful.delete(subject)),
    );
  };
}
