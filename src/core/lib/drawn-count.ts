import { type Signal, effect, signal, untracked } from '@angular/core';

/**
 * How much of a long list is drawn already. With every frame come as many items as `step` says, so that none takes long;
 * few new ones are there at once.
 */
export function drawnCount(length: () => number, step: number): Signal<number> {
  const count = signal(0);
  const frames = signal(0);
  effect((onCleanup) => {
    frames();
    const drawn = Math.min(length(), untracked(count) + step);
    count.set(drawn);
    if (drawn === length()) return;
    const frame = requestAnimationFrame(() => frames.update((before) => before + 1));
    onCleanup(() => cancelAnimationFrame(frame));
  });
  return count.asReadonly();
}
