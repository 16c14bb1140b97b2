import { type AbstractControl, FormArray, FormGroup } from '@angular/forms';

/** Makes everything that is wrong in a form show it. */
export function markFormAsValidated(control: AbstractControl): void {
  control.markAsTouched();
  control.markAsDirty();
  control.updateValueAndValidity();
  if (control instanceof FormArray || control instanceof FormGroup) {
    for (const child of Object.values<AbstractControl>(control.controls)) markFormAsValidated(child);
  }
}
