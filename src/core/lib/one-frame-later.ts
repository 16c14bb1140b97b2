import { type Signal, effect, signal } from '@angular/core';

/**
 * Follows a signal one frame behind; undefined at first. What depends on it is drawn after the rest, so that a tap is
 * answered at once on slow phones too.
 */
export function oneFrameLater<T>(source: () => T): Signal<T | undefined> {
  const later = signal<T | undefined>(undefined);
  effect((onCleanup) => {
    const value = source();
    const frame = requestAnimationFrame(() => later.set(value));
    onCleanup(() => cancelAnimationFrame(frame));
  });
  return later.asReadonly();
}
