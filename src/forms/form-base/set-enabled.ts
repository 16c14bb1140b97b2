import type { AbstractControl } from '@angular/forms';

/** Only a real change is announced: whoever listens may answer with another call, which must end. */
export function setEnabled(isEnabled: boolean, ...controls: readonly AbstractControl[]): void {
  for (const control of controls) {
    if (control.enabled === isEnabled) continue;
    if (isEnabled) control.enable();
    else control.disable();
  }
}

/** For the inner fields of a control, of which the form around it knows nothing. */
export function setEnabledQuietly(isEnabled: boolean, control: AbstractControl): void {
  if (isEnabled) control.enable({ emitEvent: false });
  else control.disable({ emitEvent: false });
}
