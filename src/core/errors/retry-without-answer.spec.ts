import { HttpErrorResponse, HttpHeaders } from '@angular/common/http';
import { defer, throwError } from 'rxjs';
import { retryWithoutAnswer } from './retry-without-answer';

describe('retryWithoutAnswer', () => {
  const failure = (status: number, wish?: string) =>
    new HttpErrorResponse({ status, headers: new HttpHeaders(wish ? { 'Retry-After': wish } : {}) });

  beforeEach(() => void vi.useFakeTimers({ now: new Date('2026-03-02T10:00:00Z') }));
  afterEach(() => void vi.useRealTimers());

  it.each([
    ['a lost line', failure(0), [1, 3, 7, 15], [3, 9, 21, 45]],
    ['an ill gateway', failure(503), [7.5, 22.5, 37.5, 52.5], [22.5, 67.5, 112.5, 157.5]],
    ['a gateway that names a pause', failure(429, '60'), [67.5, 142.5, 217.5, 292.5], [82.5, 187.5, 292.5, 397.5]],
    ['a gateway that names a time', failure(503, 'Mon, 02 Mar 2026 10:01:00 GMT'), [67.5, 82.5, 97.5, 112.5], null],
    ['a refusal', failure(403), [], []],
  ])('after %s', (_, error, soonest, latest) => {
    for (const [random, expected] of [
      [0, soonest],
      [1, latest],
    ] as const) {
      if (!expected) continue;
      vi.spyOn(Math, 'random').mockReturnValue(random);
      const start = Date.now();
      const asked: number[] = [];
      const handleError = vi.fn();
      defer(() => {
        asked.push((Date.now() - start) / 1000);
        return throwError(() => error);
      })
        .pipe(retryWithoutAnswer())
        .subscribe({ error: handleError });
      vi.runAllTimers();
      expect([asked, handleError.mock.calls]).toEqual([[0, ...expected], [[error]]]);
    }
  });
});
