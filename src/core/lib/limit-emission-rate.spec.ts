import { Subject } from 'rxjs';
import { limitEmissionRate } from './limit-emission-rate';

describe('limitEmissionRate', () => {
  beforeEach(() => void vi.useFakeTimers());
  afterEach(() => vi.useRealTimers());

  it.each([
    [1000, 20, undefined],
    [200, 5, 'Emitted more than 4 times in 2000ms'],
  ])('a value every %i ms', (pause, count, message) => {
    const source$ = new Subject<number>();
    const [next, error] = [vi.fn(), vi.fn()];
    source$.pipe(limitEmissionRate({ timeFrame: 2000, maxEmissionsCount: 4 })).subscribe({ next, error });
    for (let value = 0; value < count; value++) {
      source$.next(value);
      vi.advanceTimersByTime(pause);
    }
    expect(next).toHaveBeenCalledTimes(message ? 4 : count);
    expect(error.mock.calls[0]?.[0].message).toBe(message);
  });
});
