import { type AbstractControl, FormControl } from '@angular/forms';

/** Whether the control's validator refuses an empty value. */
export function isControlRequired(control: AbstractControl | null | undefined): boolean {
  const errors = control?.validator?.(new FormControl(null));
  return !!errors && ('required' in errors || 'selectedCount' in errors);
}
