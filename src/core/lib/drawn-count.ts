import { type Signal, effect, signal, untracked } from '@angular/core';

/** Milliseconds between two frames of a phone that draws with ease. */
const QUICK = 40;

/**
 * How much of a long list is drawn already. It grows by at least `step` items a frame, so that none takes long; few new
 * ones are there at once.
 */
export function drawnCount(length: () => number, step: number): Signal<number> {
  const count = signal(0);
  const lastFrame = signal(0);
  let portion = step;
  effect((onCleanup) => {
    const before = lastFrame();
    const drawn = Math.min(length(), untracked(count) + portion);
    count.set(drawn);
    portion = step;
    if (drawn === length()) return;
    const frame = requestAnimationFrame((now) => {
      if (now - before < QUICK) portion = 2 * drawn;
      lastFrame.set(now);
    });
    onCleanup(() => cancelAnimationFrame(frame));
  });
  return count.asReadonly();
}
