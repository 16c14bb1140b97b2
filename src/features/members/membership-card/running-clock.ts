import { type Observable, map, startWith, switchMap, timer } from 'rxjs';
import { appReturns } from '@core/platform/app-returns';

const SECOND = 1000;

/**
 * Reads the phone's clock once, then counts the seconds: who changes the clock meanwhile doesn't change the time. While the
 * app is away nothing counts, so it reads the clock again on return.
 */
export const runningClock = (): Observable<Date> =>
  appReturns().pipe(
    startWith(undefined),
    switchMap(() => {
      const start = Date.now();
      return timer(0, SECOND).pipe(map((seconds) => new Date(start + seconds * SECOND)));
    }),
  );
