import type { Observable } from 'rxjs';
import { type RendererStream, callRenderedInstance } from './call-rendered-instance';

/** Focuses the implementation once it is there. */
export function focusRenderedInstance(renderer$: RendererStream): Observable<void> {
  return callRenderedInstance(renderer$, 'focus');
}
