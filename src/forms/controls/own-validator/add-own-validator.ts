import type { DestroyRef } from '@angular/core';
import type { NgControl, ValidatorFn } from '@angular/forms';
import { timer } from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';

/**
 * Lets a control itself have a say in whether its value may be sent. Only later does the directive that binds it know
 * its form control.
 */
export function addOwnValidator(
  directive: () => NgControl | null,
  validator: ValidatorFn,
  destroyRef: DestroyRef,
): void {
  timer(0)
    .pipe(takeUntilDestroyed({ destroyRef }))
    .subscribe(() => {
      const control = directive()?.control;
      if (!control) return;
      control.addValidators(validator);
      control.updateValueAndValidity({ emitEvent: false });
      destroyRef.onDestroy(() => control.removeValidators(validator));
    });
}
