import { Observable } from 'rxjs';

/** Milliseconds after which even a busy browser gets to it. */
const PATIENCE = 1000;

/** Speaks once the browser has nothing more urgent to do: for what a page can be used without. */
export const whenIdle$ = new Observable<void>((listener) => {
  const speak = () => {
    listener.next();
    listener.complete();
  };
  // Some web views know no idle time.
  if (!('requestIdleCallback' in globalThis)) {
    const timer = setTimeout(speak);
    return () => clearTimeout(timer);
  }
  const request = requestIdleCallback(speak, { timeout: PATIENCE });
  return () => cancelIdleCallback(request);
});
