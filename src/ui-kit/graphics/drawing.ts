import { type Signal, inject } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import type { SafeHtml } from '@angular/platform-browser';
import { type Observable, of, switchMap } from 'rxjs';
import { type GraphicsFolder, GraphicsService } from './graphics.service';

/**
 * The drawing of the latest name, `undefined` until the first one has come, null when there is none. The one before it
 * stays until the new one has come or failed. Each loads once `begin$` speaks.
 */
export function drawingOf(
  folder: GraphicsFolder,
  name: Signal<string | null | undefined>,
  begin$: Observable<unknown> = of(null),
): Signal<SafeHtml | null | undefined> {
  const graphics = inject(GraphicsService);
  const drawing$ = toObservable(name).pipe(
    switchMap((latest) => begin$.pipe(switchMap(() => graphics.load(folder, latest)))),
  );
  return toSignal(drawing$);
}

/** The side lengths of the box that a drawing fills. */
export function drawingBox(width: string | null | undefined, height: string | null | undefined) {
  return { width: width ?? DEFAULT_SIDE, height: height ?? width ?? DEFAULT_SIDE };
}

const DEFAULT_SIDE = '24px';
