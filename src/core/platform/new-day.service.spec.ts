import { TestBed } from '@angular/core/testing';
import { NewDayService } from './new-day.service';

describe('NewDayService', () => {
  afterEach(() => vi.useRealTimers());

  it('speaks at each midnight', () => {
    vi.useFakeTimers({ now: new Date(2027, 0, 1, 23, 59) });
    const speaks = vi.fn();
    const listening = TestBed.inject(NewDayService).newDay$.subscribe(speaks);
    vi.advanceTimersByTime(59_000);
    expect(speaks).toHaveBeenCalledTimes(0);
    vi.advanceTimersByTime(1000);
    expect(speaks).toHaveBeenCalledTimes(1);
    vi.advanceTimersByTime(24 * 3_600_000);
    expect(speaks).toHaveBeenCalledTimes(2);
    listening.unsubscribe();
  });
});
