import { type Signal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { map, of, startWith, switchMap } from 'rxjs';
import type { DescribedFormControl } from '@forms/controls/base/described-form-control';

/** The control, again and again: whatever reads it is drawn anew when one of the control's inputs changes. */
export function controlWithChanges<C extends Pick<DescribedFormControl, 'changes$'>>(
  control: Signal<C | null | undefined>,
): Signal<C | null | undefined> {
  const control$ = toObservable(control).pipe(
    switchMap((current) =>
      current
        ? current.changes$.pipe(
            startWith(null),
            map(() => current),
          )
        : of(current),
    ),
  );
  return toSignal(control$, { equal: () => false });
}
