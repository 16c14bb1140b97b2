import type { AbstractControl, ValidationErrors } from '@angular/forms';
import { type Observable, map, merge, of, startWith } from 'rxjs';

export function watchControlErrors(control: AbstractControl | null | undefined): Observable<ValidationErrors | null> {
  if (!control) return of(null);
  return merge(control.valueChanges, control.statusChanges).pipe(
    startWith(null),
    map(() => control.errors),
  );
}
