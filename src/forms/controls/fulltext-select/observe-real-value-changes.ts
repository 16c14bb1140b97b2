import type { AbstractControl } from '@angular/forms';
import { type Observable, defer, filter, startWith } from 'rxjs';
import { type InitialValueIdentifier, isInitialValueIdentifier } from './initial-value-identifier';

/** The value of a form control and all that follow, without mere identifiers of values. */
export function observeRealValueChanges<V>(
  control: AbstractControl<V>,
): Observable<Exclude<V, InitialValueIdentifier>> {
  return defer(() => control.valueChanges.pipe(startWith(control.value))).pipe(
    filter((value): value is Exclude<V, InitialValueIdentifier> => !isInitialValueIdentifier(value)),
  );
}
