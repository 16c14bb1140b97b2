import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { drawnCount } from './drawn-count';

it('a long list is drawn with the frames, as quickly as the phone can', () => {
  let now = 1000;
  const awaited: (FrameRequestCallback | undefined)[] = [];
  vi.stubGlobal('requestAnimationFrame', (callback: FrameRequestCallback) => awaited.push(callback));
  vi.stubGlobal('cancelAnimationFrame', (id: number) => (awaited[id - 1] = undefined));
  const length = signal(0);
  const count = TestBed.runInInjectionContext(() => drawnCount(length, 3));
  const afterFrame = (milliseconds: number): number => {
    now += milliseconds;
    const due = [...awaited];
    awaited.fill(undefined);
    for (const callback of due) callback?.(now);
    TestBed.tick();
    return count();
  };
  const afterChange = (newLength: number): number => {
    length.set(newLength);
    TestBed.tick();
    return count();
  };
  expect([afterChange(50), afterFrame(90), afterFrame(90), afterFrame(16)]).toEqual([3, 6, 9, 15]);
  expect([afterFrame(16), afterFrame(90), afterFrame(16)]).toEqual([27, 30, 36]);
  expect([afterFrame(16), afterFrame(16), afterChange(52), afterFrame(90)]).toEqual([48, 50, 52, 52]);
  expect([afterChange(0), afterChange(4), afterFrame(90)]).toEqual([0, 3, 4]);
  expect([afterChange(0), afterChange(20), afterFrame(90), afterFrame(0)]).toEqual([0, 3, 6, 12]);
  vi.unstubAllGlobals();
});
