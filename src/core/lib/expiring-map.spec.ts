import { ExpiringMap } from './expiring-map';

describe('ExpiringMap', () => {
  beforeEach(() => void vi.useFakeTimers());
  afterEach(() => vi.useRealTimers());

  it('forgets entries after their time', () => {
    const map = new ExpiringMap<string, number | null>(10, 1000);
    map.set('a', 1);
    map.set('b', null, 5000);
    vi.advanceTimersByTime(999);
    expect(map.get('a')).toBe(1);
    vi.advanceTimersByTime(1);
    expect(map.get('a')).toBeUndefined();
    expect(map.has('b')).toBe(true);
    expect(map.entries()).toEqual([['b', null]]);
  });

  it('forgets what was stored before the clock was set back', () => {
    const map = new ExpiringMap<string, number>(10, 1000);
    map.set('a', 1);
    vi.setSystemTime(Date.now() - 3_600_000);
    expect(map.get('a')).toBeUndefined();
  });

  it('lets the oldest entry make room, expired ones first', () => {
    const map = new ExpiringMap<string, number>(2, 1000);
    map.set('a', 1);
    map.set('b', 2, 10);
    vi.advanceTimersByTime(20);
    map.set('c', 3);
    expect(map.keys()).toEqual(['a', 'c']);
    map.set('a', 4);
    map.set('d', 5);
    expect(map.keys()).toEqual(['a', 'd']);
    map.release();
    expect(map.size).toBe(0);
  });
});
