import { Subject } from 'rxjs';
import { inOwnTime } from './in-own-time';

describe('inOwnTime', () => {
  beforeEach(() => void vi.useFakeTimers());
  afterEach(() => void vi.useRealTimers());

  it.each([
    [0, 1000],
    [0.5, 5500],
    [1, 10_000],
  ])('lets a phone with the number %d ask after %d ms, once for all news', (number, pause) => {
    vi.spyOn(Math, 'random').mockReturnValue(number);
    const heard: string[] = [];
    const [events$, notifications$] = [new Subject<string>(), new Subject<string>()];
    for (const news$ of [events$, notifications$]) news$.pipe(inOwnTime()).subscribe((news) => heard.push(news));
    events$.next('event 1');
    vi.advanceTimersByTime(pause - 100);
    events$.next('event 2');
    notifications$.next('notification');
    expect(heard).toEqual([]);
    vi.advanceTimersByTime(100);
    expect(heard).toEqual(['event 2', 'notification']);
    vi.advanceTimersByTime(20_000);
    expect(heard).toHaveLength(2);
  });
});
