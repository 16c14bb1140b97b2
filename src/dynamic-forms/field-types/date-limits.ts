import type { ValidatorFn } from '@angular/forms';
import { isSameDay } from 'date-fns/isSameDay';
import { castToDate } from '@core/lib/cast-to-date';
import { isValidDate } from '@core/lib/is-valid-date';
import type { DateTest } from '@forms/controls/date/is-date-enabled.pipe';
import { FormValidators } from '@forms/validation/form-validators';
import type { DynamicFormFieldOptions } from '../records/dynamic-form-field-options';

interface DateLimits {
  /** For the picker; none when every day may be chosen. */
  disabledDate?: DateTest;
  validators: ValidatorFn[];
}

/** Limits that can't be read are none. */
export function dateLimitsOf({ min_datetime, max_datetime, has_time }: DynamicFormFieldOptions = {}): DateLimits {
  const [minimum, maximum] = [min_datetime, max_datetime].map((limit) => castToDate(limit));
  const [hasMinimum, hasMaximum] = [isValidDate(minimum), isValidDate(maximum)];
  // The picker asks about midnight, and a minimum may lie later on its day.
  const isEarly: DateTest = (day) => day < minimum && !(has_time === true && isSameDay(day, minimum));
  return {
    disabledDate:
      hasMinimum || hasMaximum ? (day) => (hasMaximum && day > maximum) || (hasMinimum && isEarly(day)) : undefined,
    validators: [
      ...(hasMaximum ? [FormValidators.maxDate(maximum)] : []),
      ...(hasMinimum ? [FormValidators.minDate(minimum)] : []),
    ],
  };
}
