import type { AbstractControl } from '@angular/forms';
import { type Observable, distinctUntilChanged, map, of, startWith } from 'rxjs';
import { isControlRequired } from '@core/lib/is-control-required';

/** Follows a control whose validators are replaced. */
export function watchIsControlRequired(control: AbstractControl | null | undefined): Observable<boolean> {
  if (!control) return of(false);
  return control.statusChanges.pipe(
    startWith(control.status),
    map(() => control.validator),
    distinctUntilChanged(),
    map(() => isControlRequired(control)),
  );
}
