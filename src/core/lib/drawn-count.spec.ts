import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { drawnCount } from './drawn-count';

it('a long list is drawn with the frames, and what joins it soon after', () => {
  vi.useFakeTimers({ toFake: ['requestAnimationFrame', 'cancelAnimationFrame'] });
  const length = signal(0);
  const count = TestBed.runInInjectionContext(() => drawnCount(length, 3));
  const afterFrame = (): number => {
    vi.advanceTimersToNextFrame();
    TestBed.tick();
    return count();
  };
  const afterChange = (newLength: number): number => {
    length.set(newLength);
    TestBed.tick();
    return count();
  };
  expect([afterChange(7), afterFrame(), afterFrame(), afterFrame()]).toEqual([3, 6, 7, 7]);
  expect([afterChange(9), afterChange(20), afterFrame()]).toEqual([9, 12, 15]);
  expect([afterChange(0), afterChange(4), afterFrame()]).toEqual([0, 3, 4]);
  vi.useRealTimers();
});
