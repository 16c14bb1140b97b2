import { type Signal, effect, signal, untracked } from '@angular/core';

/** Milliseconds between two frames of a phone that draws with ease. */
const QUICK = 40;

/**
 * How much of a long list is drawn already. It grows by `step` items a frame, and by twice as many after each quick one, so
 * that none takes long; few new ones are there at once. The class `growing` on the list keeps what follows it out of reach.
 */
export function drawnCount(length: () => number, step: number): Signal<number> {
  const count = signal(0);
  /** Counted, for two frames in a row may bear the same time. */
  const frames = signal(0);
  let lastFrame = 0;
  let portion = step;
  effect((onCleanup) => {
    frames();
    const drawn = Math.min(length(), untracked(count) + portion);
    count.set(drawn);
    const larger = 2 * portion;
    portion = step;
    if (drawn === length()) return;
    const frame = requestAnimationFrame((now) => {
      if (now - lastFrame < QUICK) portion = larger;
      lastFrame = now;
      frames.update((number) => number + 1);
    });
    onCleanup(() => cancelAnimationFrame(frame));
  });
  return count.asReadonly();
}
