import type { AbstractControl } from '@angular/forms';
import { type Observable, merge, tap } from 'rxjs';

/**
 * While somebody listens, two fields that are compared, such as the ends of a range, are judged together: what is wrong
 * with one may be right through the other.
 */
export function validateTogether(from: AbstractControl, to: AbstractControl): Observable<unknown> {
  return merge(from.valueChanges.pipe(tap(() => judge(to))), to.valueChanges.pipe(tap(() => judge(from))));
}

function judge(control: AbstractControl): void {
  control.updateValueAndValidity({ emitEvent: false });
  // Tells the texts below the field, but not the other field: it would answer for ever.
  control.setErrors(control.errors);
}
