import { ValidatorErrorKey } from './validator-error-key';
import type { ValueValidator } from './value-validator';

/** For lists. */
export function minLengthValidator(requiredLength: number): ValueValidator {
  return (value) => {
    const actualLength = (value as { length?: number } | null | undefined)?.length;
    if (actualLength === undefined || actualLength >= requiredLength) return null;
    return { [ValidatorErrorKey.minlength]: { requiredLength, actualLength } };
  };
}
