import { type AbstractControl, FormControl, type ValidationErrors, type ValidatorFn } from '@angular/forms';
import { getFormControlByPath } from '@core/lib/get-form-control-by-path';
import { isBlank } from '@core/lib/is-blank';
import { isValidDate } from '@core/lib/is-valid-date';
import { mergeRecords } from '@core/lib/merge-records';
import { emailPattern } from './email-pattern';
import { ValidatorErrorKey } from './validator-error-key';
import type { ValueValidator } from './value-validator';

/** The app's own validators, beside those that come with the forms of the framework. */
export class FormValidators {
  static readonly email: ValidatorFn = ({ value }) => validateEmail(value);

  /** Lets blanks stand around the address; whoever sends it trims it. */
  static readonly emailTrimmable: ValidatorFn = ({ value }) => validateEmail(value, String(value).trim());

  /** The same value as in a sibling, such as a password typed twice. */
  static match(siblingName: string): ValidatorFn {
    return (control) => {
      if (!control.parent || control.value === null || control.value === undefined)
        return { [ValidatorErrorKey.required]: true };
      const sibling = requireSingleValue(control.parent.get([siblingName]));
      return sibling.value === control.value ? null : { [ValidatorErrorKey.match]: true };
    };
  }

  static minDate(limit: Date): ValidatorFn {
    return ({ value }) => (isValidDate(value) && value < limit ? { [ValidatorErrorKey.minDate]: limit } : null);
  }

  static maxDate(limit: Date): ValidatorFn {
    return ({ value }) => (isValidDate(value) && value > limit ? { [ValidatorErrorKey.maxDate]: limit } : null);
  }

  static greaterThan(path: string): ValidatorFn {
    return compareWith(path, (difference) => difference > 0, ValidatorErrorKey.greaterThan);
  }

  static greaterThanEqual(path: string): ValidatorFn {
    return compareWith(path, (difference) => difference >= 0, ValidatorErrorKey.greaterThan);
  }

  static lowerThan(path: string): ValidatorFn {
    return compareWith(path, (difference) => difference < 0, ValidatorErrorKey.lowerThan);
  }

  static lowerThanEqual(path: string): ValidatorFn {
    return compareWith(path, (difference) => difference <= 0, ValidatorErrorKey.lowerThan);
  }

  static valueValidators(...validators: readonly ValueValidator[]): ValidatorFn {
    return ({ value }) => {
      if (isBlank(value)) return null;
      const errors = validators.map((validate) => validate(value)).filter(saysSomething);
      return errors.length ? mergeRecords(errors) : null;
    };
  }
}

const saysSomething = (errors: ValidationErrors | null): errors is ValidationErrors =>
  Object.values(errors ?? {}).some((error) => !isBlank(error));

function validateEmail(value: unknown, address = String(value)): ValidationErrors | null {
  return isBlank(value) || emailPattern.test(address) ? null : { [ValidatorErrorKey.email]: true };
}

/** A control that isn't there has nothing to be compared with; missing values compare with anything. */
function compareWith(path: string, isRight: (difference: number) => boolean, errorKey: string): ValidatorFn {
  return (control) => {
    const other = getFormControlByPath(path, control);
    if (!other) return null;
    const { value } = requireSingleValue(other);
    if (isMissing(control.value) || isMissing(value)) return null;
    return isRight(Number(control.value) - Number(value)) ? null : { [errorKey]: value };
  };
}

const isMissing = (value: unknown): value is null | undefined => value === null || value === undefined;

function requireSingleValue(control: AbstractControl | null): FormControl<unknown> {
  if (!(control instanceof FormControl)) throw new Error('[QOR-VALIDATORS] Bad validator implementation');
  return control;
}
