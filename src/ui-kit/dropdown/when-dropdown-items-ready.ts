import { EMPTY, type MonoTypeOperatorFunction, type Observable, concatMap, of, switchMap, take } from 'rxjs';
import type { DropdownItem } from './dropdown-item';

/** Holds an event back until the entries are known, and drops it when there are none. */
export function whenDropdownItemsReady<T>(items$?: Observable<readonly DropdownItem[]>): MonoTypeOperatorFunction<T> {
  return (events$) =>
    events$.pipe(
      switchMap((event) =>
        items$
          ? items$.pipe(
              take(1),
              concatMap((items) => (items.length ? of(event) : EMPTY)),
            )
          : of(event),
      ),
    );
}
