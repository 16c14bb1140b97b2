import { type ValidatorFn, Validators } from '@angular/forms';
import type { DynamicFormFieldItem } from '../records/dynamic-form-field-item';

export function createRequiredValidators({ is_required }: DynamicFormFieldItem): ValidatorFn[] {
  return is_required ? [Validators.required] : [];
}

/** A limit of 0 is none. */
export function limitedBy(
  limit: number | null | undefined,
  createValidator: (limit: number) => ValidatorFn,
): ValidatorFn[] {
  return limit ? [createValidator(limit)] : [];
}

/** The pattern may fit anywhere in the text, unless it says otherwise. */
export function matching(pattern: string | null | undefined): ValidatorFn[] {
  return pattern ? [Validators.pattern(new RegExp(pattern))] : [];
}
