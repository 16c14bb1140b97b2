import { of, take } from 'rxjs';
import { mapInSlices } from './map-in-slices';

/** Takes its time for each item. */
const slowly = vi.fn((item: number) => {
  vi.advanceTimersByTime(5);
  if (item < 0) throw new Error('Unreadable');
  return item * 2;
});

const listOf = (length: number): number[] => Array.from({ length }, (_, index) => index);

describe('mapInSlices', () => {
  beforeEach(() => void vi.useFakeTimers());
  afterEach(() => {
    vi.useRealTimers();
    slowly.mockClear();
  });

  const read = (items: number[]) => {
    const heard = { next: vi.fn(), error: vi.fn() };
    return { ...heard, subscription: of(items).pipe(mapInSlices(slowly), take(1)).subscribe(heard) };
  };

  it('has a page ready at once', () => {
    expect(read(listOf(25)).next).toHaveBeenCalledOnce();
  });

  it('gives way in a long list, and hands it over whole', () => {
    const { next } = read(listOf(40));
    expect(slowly.mock.calls.length).toBeLessThan(40);
    expect(next).not.toHaveBeenCalled();
    vi.runAllTimers();
    expect(next.mock.calls).toEqual([[listOf(40).map((item) => item * 2)]]);
  });

  it('stops when nobody waits any more', () => {
    const { subscription } = read(listOf(40));
    const count = slowly.mock.calls.length;
    subscription.unsubscribe();
    vi.runAllTimers();
    expect(slowly).toHaveBeenCalledTimes(count);
  });

  it('tells of a failure half-way', () => {
    const { error } = read([...listOf(35), -1]);
    vi.runAllTimers();
    expect(error).toHaveBeenCalledOnce();
  });
});
