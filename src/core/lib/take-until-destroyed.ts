import { DestroyRef, assertInInjectionContext, inject } from '@angular/core';
import { type MonoTypeOperatorFunction, Observable, takeUntil } from 'rxjs';

export interface Owned {
  /** Whose end ends the stream; by default the element or service under construction. */
  destroyRef?: DestroyRef;
}

/** Completes the stream when its owner is destroyed. */
export function takeUntilDestroyed<T>({ destroyRef }: Owned = {}): MonoTypeOperatorFunction<T> {
  const owner = destroyRef ?? currentOwner();
  const destroyed$ = new Observable<void>((subscriber) => {
    if (owner.destroyed) return subscriber.next();
    return owner.onDestroy(() => subscriber.next());
  });
  return takeUntil(destroyed$);
}

function currentOwner(): DestroyRef {
  try {
    assertInInjectionContext(currentOwner);
  } catch {
    throw new Error('The owner of the stream could not be determined: pass its destroyRef explicitly.');
  }
  return inject(DestroyRef);
}
