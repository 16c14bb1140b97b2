import { type Observable, filter, map, switchMap, take, tap } from 'rxjs';
import type { VersatileComponentRendererDirective } from './versatile-component-renderer.directive';

/** A shell's query for its renderer. */
export type RendererStream = Observable<
  Pick<VersatileComponentRendererDirective, 'versatileComponentInstance$'> | undefined
>;

/** Calls a method of the implementation once, as soon as there is one. */
export function callRenderedInstance(renderer$: RendererStream, method: 'focus' | 'blur'): Observable<void> {
  return renderer$.pipe(
    filter((renderer) => !!renderer),
    switchMap((renderer) => renderer.versatileComponentInstance$),
    take(1),
    tap((instance) => (instance as Record<typeof method, () => void>)[method]()),
    map(() => undefined),
  );
}
