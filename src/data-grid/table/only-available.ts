import type { Signal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { type Observable, combineLatest, map, of, startWith, switchMap } from 'rxjs';

/** The items whose stream says yes at the moment; those without a stream always belong to them. */
export function onlyAvailable<T>(
  items: Signal<readonly T[]>,
  streamOf: (item: T) => Observable<boolean> | undefined,
): Signal<readonly T[]> {
  const available$ = toObservable(items).pipe(
    switchMap((all) => {
      if (!all.some(streamOf)) return of(all);
      const flags = all.map((item) => streamOf(item)?.pipe(startWith(false)) ?? of(true));
      return combineLatest(flags).pipe(map((answers) => all.filter((_, index) => answers[index])));
    }),
  );
  return toSignal(available$, { initialValue: [] });
}
