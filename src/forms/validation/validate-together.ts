import type { AbstractControl } from '@angular/forms';
import { type Observable, merge, tap } from 'rxjs';

/** While somebody listens, the ends of a range are judged together: what is wrong with one may be right through the other. */
export function validateTogether(from: AbstractControl, to: AbstractControl): Observable<unknown> {
  const validate = (control: AbstractControl) => tap(() => control.updateValueAndValidity({ emitEvent: false }));
  return merge(from.valueChanges.pipe(validate(to)), to.valueChanges.pipe(validate(from)));
}
