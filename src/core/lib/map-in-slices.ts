import { Observable, type OperatorFunction, switchMap } from 'rxjs';

/** Milliseconds of work between two looks at the screen. */
const SLICE = 8;
/** A page of a list is small enough to be there at once. */
const PAGE = 25;

/**
 * Changes every item of a list, like `map`, but lets the browser draw and answer taps while the list is long. The new list
 * comes whole; when another one arrives first, or nobody waits any more, the work ends.
 */
export function mapInSlices<T, R>(change: (item: T) => R): OperatorFunction<readonly T[], R[]> {
  return switchMap(
    (items) =>
      new Observable<R[]>((listener) => {
        const changed: R[] = [];
        let timer: ReturnType<typeof setTimeout> | undefined;
        const goOn = (): void => {
          const start = performance.now();
          try {
            while (changed.length < items.length) {
              changed.push(change(items[changed.length]));
              // Timers of a hidden page are slow, and it draws nothing.
              if (changed.length <= PAGE || document.hidden || performance.now() - start < SLICE) continue;
              timer = setTimeout(goOn);
              return;
            }
          } catch (error) {
            return listener.error(error);
          }
          listener.next(changed);
          listener.complete();
        };
        goOn();
        return () => clearTimeout(timer);
      }),
  );
}
