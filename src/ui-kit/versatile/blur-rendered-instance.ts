import type { Observable } from 'rxjs';
import { type RendererStream, callRenderedInstance } from './call-rendered-instance';

/** Takes the focus from the implementation once it is there. */
export function blurRenderedInstance(renderer$: RendererStream): Observable<void> {
  return callRenderedInstance(renderer$, 'blur');
}
