import { HttpErrorResponse } from '@angular/common/http';
import { ErrorHandler } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { EMPTY, type Observable, TimeoutError, delay, firstValueFrom, from, of, throwError } from 'rxjs';
import { sendsOnce } from './sends-once';

const NOON = new Date(2030, 0, 1, 12).getTime();
const LOST = new TimeoutError();
const REFUSED = new HttpErrorResponse({ status: 422 });

const record = (id: number, seconds: number | null, created_by_user_id = 8) => ({
  id,
  created_by_user_id,
  created_at: seconds === null ? null : new Date(NOON + seconds * 1000),
});
type Sent = ReturnType<typeof record>;

describe('sendsOnce', () => {
  const handleError = vi.fn();
  const begin = () => {
    TestBed.configureTestingModule({ providers: [{ provide: ErrorHandler, useValue: { handleError } }] });
    return TestBed.runInInjectionContext(sendsOnce);
  };

  afterEach(() => vi.useRealTimers());

  it.each<[string, Sent, number[]]>([
    ['what the browser has sent again', record(2, -3), [2]],
    ['nothing that stood there before', record(2, -20), []],
    ['nothing that was written later', record(2, 20), []],
    ['nothing of somebody else', record(2, -3, 9), []],
    ['nothing that may be of any time', record(2, null), []],
  ])('takes for a copy %s', async (_name, other, expected) => {
    vi.useFakeTimers();
    const taken: number[] = [];
    const kept = record(3, 0);
    const sent = firstValueFrom(
      begin()<Sent>('a', {
        send: () => of(kept).pipe(delay(5000)),
        arrived$: from([kept, other]),
        handleCopies: (copies) => of(taken.push(...copies.map(({ id }) => id))),
      }),
    );
    vi.setSystemTime(Date.now() + 3_600_000);
    await vi.advanceTimersByTimeAsync(5000);
    expect([await sent, taken]).toEqual([kept, expected]);
  });

  it.each([
    ['nobody could say what has arrived', throwError(() => LOST)],
    ['the gateway was still at work', EMPTY],
  ])('looks before it sends again when %s', async (_name, found$) => {
    const sendOnce = begin();
    let arrived$: Observable<number> = found$;
    const send = vi.fn(() => throwError(() => LOST));
    const attempt = () => firstValueFrom(sendOnce<number>('a', { send, arrived$ }), { defaultValue: null });
    await expect(attempt()).rejects.toBe(LOST);
    arrived$ = of(7);
    expect(await attempt()).toBe(7);
    expect(send).toHaveBeenCalledTimes(1);
    arrived$ = EMPTY;
    await expect(attempt()).rejects.toBe(LOST);
    expect(send).toHaveBeenCalledTimes(2);
  });

  it('sends what has been refused again without a look', async () => {
    const sendOnce = begin();
    let answer$: Observable<number> = throwError(() => REFUSED);
    const attempt = (arrived$: Observable<number>) =>
      firstValueFrom(sendOnce<number>('a', { send: () => answer$, arrived$ }));
    await expect(attempt(EMPTY)).rejects.toBe(REFUSED);
    answer$ = of(8);
    expect(await attempt(throwError(() => LOST))).toBe(8);
  });
});
