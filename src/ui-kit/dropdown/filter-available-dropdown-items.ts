import { type Observable, combineLatest, debounceTime, isObservable, map, of } from 'rxjs';
import type { DropdownItem } from './dropdown-item';

/** The entries that are available at the moment; speaks as soon as that is known of all. */
export function filterAvailableDropdownItems(items: readonly DropdownItem[]): Observable<DropdownItem[]> {
  if (!items.length) return of([]);
  const availabilities = items.map(({ isAvailable$ }) => (isObservable(isAvailable$) ? isAvailable$ : of(true)));
  return combineLatest(availabilities).pipe(
    debounceTime(0),
    map((flags) => items.filter((_, index) => flags[index] === true)),
  );
}
