import type { AbstractControl } from '@angular/forms';

/** A dotted path is resolved from the root of the form, a plain name among the control's siblings. */
export function getFormControlByPath(path: string, control: AbstractControl): AbstractControl | null {
  if (!control.parent) return null;
  return path.includes('.') ? control.root.get(path) : control.parent.get([path]);
}
