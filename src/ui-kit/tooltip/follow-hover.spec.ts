import { followHover } from './follow-hover';
import type { InitializedTooltip } from './tooltip-initializer.token';

describe('a hover tooltip', () => {
  const host = document.createElement('b');
  const element = document.createElement('i');
  const tooltip = { show: vi.fn(() => element), hide: vi.fn() };
  const move = (to: HTMLElement, type: 'enter' | 'leave', time: number): void => {
    to.dispatchEvent(new Event(`pointer${type}`));
    vi.advanceTimersByTime(time);
  };

  beforeEach(() => {
    vi.useFakeTimers();
    vi.clearAllMocks();
  });

  afterEach(() => vi.useRealTimers());

  it('shows when the pointer rests, stays under it and hides after it has gone', () => {
    const hovering = followHover(host, tooltip as unknown as InitializedTooltip).subscribe();
    move(host, 'enter', 149);
    move(host, 'leave', 500);
    expect(tooltip.show).not.toHaveBeenCalled();

    move(host, 'enter', 150);
    expect(tooltip.show).toHaveBeenCalledOnce();
    move(host, 'leave', 199);
    move(element, 'enter', 1000);
    expect(tooltip.hide).not.toHaveBeenCalled();
    move(element, 'leave', 199);
    expect(tooltip.hide).not.toHaveBeenCalled();
    vi.advanceTimersByTime(1);
    expect(tooltip.hide).toHaveBeenCalledOnce();
    hovering.unsubscribe();
  });
});
