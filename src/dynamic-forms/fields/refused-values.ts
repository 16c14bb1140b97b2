import type { AbstractControl, ValidatorFn } from '@angular/forms';
import type { FieldErrorMessage } from '@core/errors/api-validation-error';
import { ValidatorErrorKey } from '@forms/validation/validator-error-key';

/**
 * What the gateway has refused. Its messages outlive every new look at a field until the value is another one or the gateway
 * is asked again.
 */
export class RefusedValues {
  private refusals = new WeakMap<AbstractControl, { value: unknown; message: FieldErrorMessage }>();

  /** For the controls of all fields. */
  readonly validator: ValidatorFn = (control) => {
    const refusal = this.refusals.get(control);
    return refusal && refusal.value === control.value
      ? { [ValidatorErrorKey.apiValidationError]: refusal.message }
      : null;
  };

  refuse(control: AbstractControl, message: FieldErrorMessage): void {
    this.refusals.set(control, { value: control.value as unknown, message });
    control.updateValueAndValidity();
  }

  takeBack(control: AbstractControl): void {
    if (this.refusals.delete(control)) control.updateValueAndValidity();
  }
}
